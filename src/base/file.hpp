#pragma once
#include <filesystem>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>

// Thrown where a file can be neither read nor written; isFull tells a full disk from everything else.
class FileError : public std::runtime_error {
 public:
  FileError(const std::string& _what, bool _isFull = false) : std::runtime_error(_what), isFull(_isFull) {}
  const bool isFull;
};

std::string ReadFile(const std::filesystem::path& _file);  // throws FileError
std::optional<std::string> ReadFileIfThere(const std::filesystem::path& _file);

// All or nothing: written beside the old file, made durable, then put in its place. Makes missing folders. Throws FileError
// and leaves the old file as it was.
void WriteFile(const std::filesystem::path& _file, std::string_view _bytes);

// Held by one program at a time, from construction to destruction; also after a crash the lock is gone.
class FileLock {
 public:
  enum Kind { Shared, Alone };
  explicit FileLock(const std::filesystem::path& _file, Kind _kind = Alone, bool _waits = true);
  ~FileLock();
  FileLock(FileLock&& _other) noexcept;
  FileLock(const FileLock&) = delete;
  FileLock& operator=(const FileLock&) = delete;
  bool IsHeld() const { return m_isHeld; }  // false only for one that does not wait

 private:
  int m_file = -1;
  bool m_isHeld = false;
};
