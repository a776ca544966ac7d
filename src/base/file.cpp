#include "base/file.hpp"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <utility>

namespace {
[[noreturn]] void Fail(const std::filesystem::path& _file, int _error) {
  throw FileError(_file.string() + ": " + std::strerror(_error), _error == ENOSPC || _error == EDQUOT);
}

struct OpenFile {
  int number;
  ~OpenFile() {
    if (number >= 0) close(number);
  }
};

void WriteAll(int _file, std::string_view _bytes, const std::filesystem::path& _name) {
  while (!_bytes.empty()) {
    const ssize_t written = write(_file, _bytes.data(), _bytes.size());
    if (written < 0 && errno == EINTR) continue;
    if (written < 0) Fail(_name, errno);
    _bytes.remove_prefix(static_cast<size_t>(written));
  }
}
}

std::string ReadFile(const std::filesystem::path& _file) {
  const OpenFile file{open(_file.c_str(), O_RDONLY | O_CLOEXEC)};
  if (file.number < 0) Fail(_file, errno);
  struct stat state {};
  std::string bytes;
  if (fstat(file.number, &state) == 0 && state.st_size > 0) bytes.reserve(static_cast<size_t>(state.st_size));
  char block[65536];
  for (;;) {
    const ssize_t count = read(file.number, block, sizeof block);
    if (count < 0 && errno == EINTR) continue;
    if (count < 0) Fail(_file, errno);
    if (count == 0) return bytes;
    bytes.append(block, static_cast<size_t>(count));
  }
}

std::optional<std::string> ReadFileIfThere(const std::filesystem::path& _file) {
  std::error_code error;
  if (!std::filesystem::is_regular_file(_file, error)) return std::nullopt;
  return ReadFile(_file);
}

void WriteFile(const std::filesystem::path& _file, std::string_view _bytes) {
  std::error_code error;
  std::filesystem::create_directories(_file.parent_path(), error);
  std::string temporary = _file.string() + ".XXXXXX";  // two games may write the same file at once
  const OpenFile file{mkostemp(temporary.data(), O_CLOEXEC)};
  if (file.number < 0) Fail(_file, errno);
  try {
    WriteAll(file.number, _bytes, _file);
    if (fsync(file.number) != 0 || std::rename(temporary.c_str(), _file.c_str()) != 0) Fail(_file, errno);
  } catch (...) {
    unlink(temporary.c_str());
    throw;
  }
}

FileLock::FileLock(const std::filesystem::path& _file, Kind _kind, bool _waits) {
  std::error_code error;
  std::filesystem::create_directories(_file.parent_path(), error);
  m_file = open(_file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (m_file < 0) Fail(_file, errno);
  while (flock(m_file, (_kind == Alone ? LOCK_EX : LOCK_SH) | (_waits ? 0 : LOCK_NB)) != 0) {
    if (errno == EINTR) continue;
    if (errno == EWOULDBLOCK) return;
    const int reason = errno;
    close(m_file);
    Fail(_file, reason);
  }
  m_isHeld = true;
}
FileLock::FileLock(FileLock&& _other) noexcept
    : m_file(std::exchange(_other.m_file, -1)), m_isHeld(std::exchange(_other.m_isHeld, false)) {}
FileLock::~FileLock() {
  if (m_file >= 0) close(m_file);
}
