#include "net/services/event_file.hpp"

#include "base/date_time.hpp"
#include "base/paths.hpp"

#include <fstream>

namespace {
constexpr uintmax_t MostBytes = 1 << 20;
std::string s_notes;

std::filesystem::path FileWithRoom() {
  const std::filesystem::path file = Paths::State() / "events.log";
  std::error_code error;
  std::filesystem::create_directories(file.parent_path(), error);
  if (const uintmax_t size = std::filesystem::file_size(file, error); !error && size > MostBytes)
    std::filesystem::rename(file, Paths::State() / "events.1.log", error);
  return file;
}
}

void EventFile::Write(const std::string& _event) {
  std::ofstream(FileWithRoom(), std::ios::app) << DateTime::Now().ToString() << " " << _event << "\n";
}

void EventFile::SetCrashNotes(const std::string& _notes) { s_notes = _notes; }
const std::string& EventFile::CrashNotes() { return s_notes; }
