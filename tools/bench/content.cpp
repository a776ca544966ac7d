#include "base/paths.hpp"
#include "bench.hpp"

#include <cstdlib>

namespace {
std::filesystem::path Target() { return std::filesystem::temp_directory_path() / "wickwarden-packed"; }

double Pack() {
  const std::string command =
      "\"" + (Paths::Program() / "pack").string() + "\" \"" + Paths::Content().string() + "\" \"" + Target().string() + "\"";
  const auto start = std::chrono::steady_clock::now();
  if (std::system((command + " >/dev/null").c_str()) != 0) throw std::runtime_error("the packer failed");
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
}
double PackFromNothing() {
  std::filesystem::remove_all(Target());
  return Pack();
}
double PackAgain() {
  Pack();
  const double seconds = Pack();
  std::filesystem::remove_all(Target());
  return seconds;
}
BENCH("content: packed from nothing", "s", 0, 0, PackFromNothing);
BENCH("content: packed again, unchanged", "s", 1, 0.1, PackAgain);
}
