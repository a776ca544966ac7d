#pragma once
#include "base/errors.hpp"

#include <cstdlib>
#include <string_view>

// Foreign bytes are refused as BadInput or read. Whatever else happens is a find, but for lines in the log.
template <class Read>
void Feed(Read _read) {
  [[maybe_unused]] static const bool isQuiet = [] {
    SetErrorLog([](const std::string&) {});
    SetInfoLog([](const std::string&) {});
    return true;
  }();
  try {
    _read();
  } catch (const BadInput&) {}
}

inline void Need(bool _isRight) {
  if (!_isRight) std::abort();
}
