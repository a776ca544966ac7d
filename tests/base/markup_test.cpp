#include "base/markup.hpp"

#include <gtest/gtest.h>

namespace {
const Color Green{0x13, 0xCA, 0, 255};

TEST(MarkupTest, CutsATextIntoRuns) {
  const std::pair<const char*, std::vector<TextRun>> cases[] = {
      {"", {}},
      {"plain", {{"plain"}}},
      {"a<color=#13CA00>b</color>c", {{"a"}, {"b", Green}, {"c"}}},
      {"<size=20>a<color=13CA00>b</color></size>", {{"a", {}, 20.f}, {"b", Green, 20.f}}},
      {"<color=#FFFFFF>a<color=#13CA00>b</color>c</color>", {{"a", Color{}}, {"b", Green}, {"c", Color{}}}},
      {"<color=nosuchcolor>a</color>b", {{"ab"}}},
      {"<size=nan>a</size></size>b", {{"ab"}}},
      {"1 < 2 <b>x</b> <", {{"1 < 2 <b>x</b> <"}}},
      {"<color=#13CA00>never closed", {{"never closed", Green}}},
  };
  for (const auto& [text, runs] : cases) EXPECT_EQ(ReadMarkup(text), runs) << text;
}

TEST(MarkupTest, LeavesOutWhatNobodyCouldRead) {
  EXPECT_EQ(ReadMarkup("등" + std::string(2'000'000, 'x')).at(0).text.size(), LongestText);
  EXPECT_EQ(ReadMarkup(LiteralNotice("<size=200>" + std::string(300, 'x'))),
            (std::vector<TextRun>{{"<size=200>" + std::string(190, 'x') + "…"}}));
}

TEST(MarkupTest, ShowsWhatPlayersWroteAsItStands) {
  const std::string name = "<color=#13CA00>me</color>\x1B<size=90>\u202E";
  const std::vector<TextRun> expected{{"<color=#13CA00>me</color><size=90>", Color{}}, {"!"}};
  EXPECT_EQ(ReadMarkup("<color=#FFFFFF>" + Literal(name) + "</color>!"), expected);
}

TEST(MarkupTest, ATextAppearsWithoutMovingItsWords) {
  constexpr Color hidden{0, 0, 0, 0};
  const std::vector<TextRun> half{{"한"}, {"bc", Green}, {"def", hidden}};
  EXPECT_EQ(ReadMarkup(Appearing("한<color=#13CA00>bcd</color>ef", 0.5f)), half);
}
}
