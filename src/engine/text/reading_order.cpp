#include "engine/text/reading_order.hpp"

#include <fribidi.h>

#include <algorithm>
#include <numeric>

static bool IsReadToTheLeft(char32_t _letter) {  // the blocks that hold such letters
  return (_letter >= 0x590 && _letter < 0x900) || (_letter >= 0xFB1D && _letter < 0xFEFF) || (_letter >= 0x10800 && _letter < 0x11000) ||
         (_letter >= 0x1E800 && _letter < 0x1F000);
}

std::vector<uint8_t> ReadingLevels(const std::u32string& _text) {
  if (std::none_of(_text.begin(), _text.end(), IsReadToTheLeft)) return {};
  const auto* letters = reinterpret_cast<const FriBidiChar*>(_text.data());
  const int count = static_cast<int>(_text.size());
  std::vector<FriBidiCharType> types(_text.size());
  std::vector<FriBidiBracketType> brackets(_text.size());
  std::vector<FriBidiLevel> levels(_text.size());
  fribidi_get_bidi_types(letters, count, types.data());
  fribidi_get_bracket_types(letters, count, types.data(), brackets.data());
  FriBidiParType direction = FRIBIDI_PAR_ON;  // that of the first letter that has one
  if (!fribidi_get_par_embedding_levels_ex(types.data(), brackets.data(), count, &direction, levels.data())) return {};
  return {levels.begin(), levels.end()};
}

std::vector<size_t> DrawingOrder(const std::vector<uint8_t>& _levels) {
  std::vector<size_t> order(_levels.size());
  std::iota(order.begin(), order.end(), size_t{0});
  const int highest = _levels.empty() ? 0 : *std::max_element(_levels.begin(), _levels.end());
  for (int level = highest; level > 0; level--)
    for (size_t begin = 0; begin < _levels.size(); begin++) {
      size_t end = begin;
      while (end < _levels.size() && _levels[end] >= level) end++;
      std::reverse(order.begin() + static_cast<std::ptrdiff_t>(begin), order.begin() + static_cast<std::ptrdiff_t>(end));
      begin = end;
    }
  return order;
}
