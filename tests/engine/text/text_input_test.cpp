#include "engine/text/text_input.hpp"

#include <gtest/gtest.h>

namespace {
using Step = TextInput::Step;

TEST(TextInputTest, TypesErasesAndSelects) {
  TextInput input;
  input.Type("lamp");
  input.Move(Step::Left, false);
  input.Type("\ts\n");
  EXPECT_EQ(input.GetText(), "lamsp");
  input.Erase(false);
  input.Erase(true);
  EXPECT_EQ(input.GetText(), "lam");
  input.Move(Step::Begin, true);
  EXPECT_EQ(input.Selected(), "lam");
  input.Move(Step::Right, false);
  EXPECT_EQ(input.Caret(), 3u) << "the arrow leaves the selection at its right side";
  input.Move(Step::Left, true);
  input.Type("nd");
  EXPECT_EQ(input.GetText(), "land");
  input.SelectAll();
  input.Type("two\r\nlines\n");
  EXPECT_EQ(input.GetText(), "two lines");
  input.SelectAll();
  input.Erase(true);
  EXPECT_EQ(input.GetText(), "");
  input.Erase(false);
  input.Move(Step::Left, false);
  EXPECT_EQ(input.Caret(), 0u);
}

TEST(TextInputTest, StepsOverWholeLetters) {
  for (const char* letter : {"é", "e\u0301", "한", "ที่", "👩‍🌾", "🇰🇷"}) {
    TextInput input;
    input.SetText("a" + std::string(letter) + "b");
    input.Move(Step::Left, false);
    input.Move(Step::Left, false);
    EXPECT_EQ(input.Caret(), 1u) << letter;
    input.MoveTo(2, false);
    input.Erase(false);
    EXPECT_EQ(input.GetText(), "ab") << letter;
  }
}

TEST(TextInputTest, ShowsTheSyllableThatIsBeingWritten) {
  TextInput input;
  input.SetText("가 나");
  input.Move(Step::Left, false);
  for (const char* syllable : {"ㅎ", "하", "한"}) input.Compose(syllable);
  EXPECT_EQ(input.Shown(), U"가 한나");
  EXPECT_EQ(input.Caret(), 3u);
  EXPECT_EQ(input.GetText(), "가 나");
  input.Compose("");
  input.Type("한");
  EXPECT_EQ(input.GetText(), "가 한나");
  input.SelectAll();
  input.Compose("ㅎ");
  EXPECT_EQ(input.Shown(), U"ㅎ");
}

TEST(TextInputTest, KeepsItsLimit) {
  TextInput input;
  input.limit = 4;
  input.Type("ab😀c");
  EXPECT_EQ(input.GetText(), "ab😀");
  input.Type("d");
  EXPECT_EQ(input.GetText(), "ab😀");
  input.SelectAll();
  input.Type("abc😀");
  EXPECT_EQ(input.GetText(), "abc") << "half an emoji is none";
}
}
