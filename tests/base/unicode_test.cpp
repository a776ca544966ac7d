#include "base/unicode.hpp"

#include <gtest/gtest.h>

using namespace Unicode;

namespace {
TEST(UnicodeTest, ReadsAndWritesEveryKindOfLetter) {
  const std::string text = "aé한😀";
  EXPECT_EQ(Letters(text), U"aé한😀");
  EXPECT_EQ(Text(U"aé한😀"), text);
  EXPECT_EQ(Length(text), 5u);
}

TEST(UnicodeTest, DamagedBytesCostOnlyThemselves) {
  for (const char* damaged : {"\x80", "\xC0", "\xC3", "\xE2\x82", "\xED\xA0\x80", "\xF0\x80\x80\x80", "\xF4\x90\x80\x80", "\xFF"}) {
    const std::u32string letters = Letters(std::string(damaged) + "a");
    EXPECT_EQ(letters.front(), Damaged) << damaged;
    EXPECT_EQ(letters.back(), U'a') << damaged;
  }
}

TEST(UnicodeTest, CutsBetweenLetters) {
  EXPECT_EQ(Cut("한😀b", 2), "한");
  EXPECT_EQ(Cut("한😀b", 3), "한😀");
  EXPECT_EQ(Cut("한😀b", 9), "한😀b");
}

TEST(UnicodeTest, LeavesHiddenSignsOut) { EXPECT_EQ(WithoutHidden("a\n\u202Eb\u0085\u200F c\u200D"), "ab c\u200D"); }
}
