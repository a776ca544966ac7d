#include "base/paths.hpp"

#include <cstdlib>
#include <stdexcept>

namespace {
namespace fs = std::filesystem;

fs::path& Folder() {
  static fs::path folder;
  return folder;
}

fs::path Place(const char* _variable, const char* _belowHome, const char* _name) {
  if (!Folder().empty()) return Folder() / _name;
  const char* given = std::getenv(_variable);
  if (given && *given == '/') return fs::path(given) / "wickwarden";  // relative ones do not count
  const char* home = std::getenv("HOME");
  return fs::path(home && *home ? home : "/tmp") / _belowHome / "wickwarden";
}

fs::path FindAboveProgram(const char* _name) {
  for (fs::path folder = Paths::Program();; folder = folder.parent_path()) {
    if (fs::is_directory(folder / _name)) return folder / _name;
    if (folder == folder.root_path())
      throw std::runtime_error(std::string("the game's folder ") + _name + " is missing beside the program");
  }
}
}

void Paths::UseFolder(const fs::path& _folder) { Folder() = fs::absolute(_folder); }
fs::path Paths::Config() { return Place("XDG_CONFIG_HOME", ".config", "config"); }
fs::path Paths::Data() { return Place("XDG_DATA_HOME", ".local/share", "data"); }
fs::path Paths::State() { return Place("XDG_STATE_HOME", ".local/state", "state"); }
fs::path Paths::Cache() { return Place("XDG_CACHE_HOME", ".cache", "cache"); }
fs::path Paths::Program() { return fs::read_symlink("/proc/self/exe").parent_path(); }

fs::path Paths::Content() { return FindAboveProgram("content"); }
fs::path Paths::Packed() { return FindAboveProgram("packed"); }

bool Paths::IsInside(std::string_view _relative) {
  constexpr std::string_view letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-./";
  if (_relative.find_first_not_of(letters) != _relative.npos) return false;
  for (;;) {
    const std::string_view name = _relative.substr(0, _relative.find('/'));
    if (name.empty() || name.starts_with('.')) return false;
    if (name.size() == _relative.size()) return true;
    _relative.remove_prefix(name.size() + 1);
  }
}
