#include "engine/draw/large_pages.hpp"

#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <string_view>

void BeginWithLargePages(char** _arguments) {
  constexpr const char *setting = "GLIBC_TUNABLES", *large = "glibc.malloc.hugetlb=1";
  if (const char* chosen = std::getenv(setting)) {
    if (std::string_view(chosen) == large) unsetenv(setting);  // not for the server and other programs that this one starts
    return;
  }
  setenv(setting, large, 1);
  execv(std::filesystem::read_symlink("/proc/self/exe").c_str(), _arguments);
  unsetenv(setting);  // it could not: then the start takes longer
}
