#include "base/bundle.hpp"

#include "base/errors.hpp"
#include "base/file.hpp"

#include <fcntl.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <charconv>
#include <cstring>

// A line for the form, one "SIZE NAME" for each file, an empty line, then the files one after the other.
namespace {
constexpr std::string_view Form = "wickwarden bundle 1\n";

std::string_view Map(const std::filesystem::path& _path) {
  const int file = open(_path.c_str(), O_RDONLY | O_CLOEXEC);
  struct stat state {};
  void* bytes = MAP_FAILED;
  if (file >= 0 && fstat(file, &state) == 0 && state.st_size > 0)
    bytes = mmap(nullptr, static_cast<size_t>(state.st_size), PROT_READ, MAP_PRIVATE, file, 0);
  const int reason = errno;
  if (file >= 0) close(file);
  if (bytes != MAP_FAILED) return {static_cast<const char*>(bytes), static_cast<size_t>(state.st_size)};
  if (file >= 0 && state.st_size == 0) throw BadInput(_path.string() + " is empty");
  throw FileError(_path.string() + ": " + std::strerror(reason));
}

void Unmap(std::string_view _bytes) { munmap(const_cast<char*>(_bytes.data()), _bytes.size()); }
}

Bundle::Bundle(const std::filesystem::path& _file) : m_bytes(Map(_file)) {
  try {
    ReadIndex();
  } catch (const BadInput& error) {
    Unmap(m_bytes);
    throw BadInput(_file.string() + ": " + error.what());
  }
}
Bundle::~Bundle() { Unmap(m_bytes); }

void Bundle::ReadIndex() {
  const size_t end = m_bytes.find("\n\n");
  if (!m_bytes.starts_with(Form) || end == m_bytes.npos) throw BadInput("no bundle of this game");
  std::string_view files = m_bytes.substr(end + 2);
  for (std::string_view list = m_bytes.substr(Form.size(), end + 1 - Form.size()); !list.empty();) {
    const std::string_view line = list.substr(0, list.find('\n'));
    size_t size = 0;
    const auto [next, error] = std::from_chars(line.begin(), line.end(), size);
    if (error != std::errc() || next == line.end() || *next != ' ' || size > files.size())
      throw BadInput("damaged at " + std::string(line));
    m_files.emplace(std::string_view(next + 1, line.end()), files.substr(0, size));
    files.remove_prefix(size);
    list.remove_prefix(line.size() + 1);
  }
  if (!files.empty()) throw BadInput("longer than it says");
}

std::string Bundle::Pack(const Files& _files) {
  std::string bytes(Form);
  size_t size = 0;
  for (const auto& [name, content] : _files) size += content.size() + name.size() + 24;
  bytes.reserve(size + Form.size());
  for (const auto& [name, content] : _files) bytes += std::to_string(content.size()) + " " + name + "\n";
  bytes += "\n";
  for (const auto& [name, content] : _files) bytes += content;
  return bytes;
}
