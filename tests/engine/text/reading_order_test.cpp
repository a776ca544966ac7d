#include "engine/text/reading_order.hpp"

#include <gtest/gtest.h>

namespace {
std::u32string Drawn(const std::u32string& _text) {
  std::u32string drawn;
  const std::vector<uint8_t> levels = ReadingLevels(_text);
  if (levels.empty()) return _text;
  for (size_t place : DrawingOrder(levels)) drawn += _text[place];
  return drawn;
}

TEST(ReadingOrderTest, PutsLettersWhereTheyAreRead) {
  const std::pair<const char32_t*, const char32_t*> cases[] = {
      {U"", U""},
      {U"lamp 한글", U"lamp 한글"},
      {U"אבג", U"גבא"},
      {U"by אבג דה: 12", U"by 12 :הד גבא"},
      {U"אב 12 ג", U"ג 12 בא"},
      {U"אב lamp", U"lamp בא"},
  };
  for (const auto& [text, drawn] : cases) EXPECT_EQ(Drawn(text), drawn);
}
}
