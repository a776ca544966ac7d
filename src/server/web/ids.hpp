#pragma once
#include "net/protocol/encode.hpp"

#include <algorithm>

namespace Server {

// The ids that a request names, "3;4;9", in rising order. One that stands there twice counts once.
inline List<int32_t> IdsOf(std::string_view _text) {
  List<int32_t> ids = SHelper_Decode::IntList(_text);
  std::ranges::sort(ids.Edit());
  const auto [first, last] = std::ranges::unique(ids.Edit());
  ids.Edit().erase(first, last);
  return ids;
}

}
