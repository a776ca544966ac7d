#pragma once
#include "base/file.hpp"
#include "base/json.hpp"

// A record that people write by hand, as JSON. What the file leaves out has the value of the record; a wrong name or value
// throws BadInput with its place, since a setting that silently does nothing is worse than none.
template <class T>
T ReadSettings(const std::filesystem::path& _file) {
  const std::optional<std::string> text = ReadFileIfThere(_file);
  if (!text) return {};
  try {
    return FromJson<T>(*text, true);
  } catch (const BadInput& error) {
    throw BadInput(_file.string() + ": " + error.what());
  }
}
