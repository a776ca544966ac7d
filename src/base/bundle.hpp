#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

// Many named files in one. Opening it reads only the list of names; the files stay where they are until somebody looks at
// them. Whoever writes another one in its place leaves an open one as it was.
class Bundle {
 public:
  explicit Bundle(const std::filesystem::path& _file);  // throws FileError, BadInput
  ~Bundle();
  Bundle(const Bundle&) = delete;
  Bundle& operator=(const Bundle&) = delete;

  using Files = std::map<std::string, std::string_view, std::less<>>;
  const Files& All() const { return m_files; }  // valid as long as the bundle
  std::string_view Bytes() const { return m_bytes; }

  static std::string Pack(const Files& _files);

 private:
  void ReadIndex();
  std::string_view m_bytes;
  Files m_files;
};
