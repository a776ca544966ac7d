#include "base/name_rules.hpp"

#include <gtest/gtest.h>

namespace {
TEST(ForbiddenWordsTest, AreFoundAndMaskedInExactCase) {
  const ForbiddenWords words({"bad", "", "badly", "나쁜"});
  EXPECT_TRUE(words.AreIn("so badly"));
  EXPECT_FALSE(words.AreIn("so Bad"));
  EXPECT_FALSE(ForbiddenWords().AreIn("bad"));
  EXPECT_EQ(words.Mask("so badly, Bad, 나쁜 말"), "so ***ly, Bad, ** 말");
}

TEST(NameRulesTest, FindTheFirstFault) {
  const ForbiddenWords words({"bad"});
  const std::pair<const char*, NameFault> cases[] = {
      {"Rowan", NameFault::None},
      {"한글", NameFault::None},
      {"한", NameFault::TooShort},
      {"😀", NameFault::None},
      {"😀😀😀", NameFault::TooLong},
      {"abad", NameFault::Forbidden},
      {"a\tb", NameFault::Forbidden},
      {"a\u202Eb", NameFault::Forbidden},
      {"\u200B\u3164\u200B", NameFault::Forbidden},
      {"\u115F\u1160\uFFA0", NameFault::Forbidden},
  };
  for (const auto& [name, fault] : cases) EXPECT_EQ(FindNameFault(name, 2, 5, words), fault) << name;
}
}
