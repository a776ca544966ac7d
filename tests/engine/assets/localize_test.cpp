#include "core/restart.hpp"
#include "engine/assets/localize_manager.hpp"
#include "engine/assets/resource_manager.hpp"
#include "engine/scene/probe.hpp"

namespace {
class Listener : public Object {
 public:
  int changes = 0;
  void Count() { changes++; }
};

std::optional<double> Quarter(const LocalizeText::Parts& _parts, const TextArguments& _arguments) {
  if (_parts[1] != "7") return std::nullopt;
  return _arguments.empty() ? 1012.345 : 25;
}
TEXT_VALUE("test_value", 3, Quarter);
std::optional<double> Five(const LocalizeText::Parts&, const TextArguments&) { return 5; }
TEXT_VALUE("test_plain", 3, Five, false);

class LocalizeTest : public SceneTest {
 protected:
  ~LocalizeTest() override { ReleaseManagers(); }
  LocalizeManager& Manager() { return LocalizeManager::Instance(); }
  bool Load(const std::string& _lines, const std::string& _forbidden = "") {
    return Manager().SetCurrentLanguage(
        LanguageCode::KR, {{"LangKR.csv", "Key,Value\nstring,string\n" + _lines}, {"LangProhibit.csv", "Value\nstring\n" + _forbidden}});
  }
  std::string Write(const std::string& _text, const TextArguments& _arguments = {}) {
    Load("Test,\"" + _text + "\"\nother,<%1%>!\nloop,x<%key:LOOP%>\n");
    return Manager().GetLocalizeStr("TEST", _arguments);
  }
};

TEST_F(LocalizeTest, HasTextsAndFontsFromTheFirstMomentOn) {
  Manager().SetCurrentLanguageStreaming(LanguageCode::KR);
  EXPECT_EQ(Manager().GetLocalizeStr("ui_common_w_yes"), "예");
  EXPECT_EQ(Manager().GetFont(FontSymbol::Font_Default), "NotoSansCJKkr-Bold");
  Manager().SetCurrentLanguageStreaming(LanguageCode::EN);
  EXPECT_EQ(Manager().GetLocalizeStr("UI_common_w_yes"), "Yes");
  EXPECT_EQ(Manager().GetFont(FontSymbol::Font_Number), "GemunuLibre-ExtraBold");
  EXPECT_EQ(Manager().AllFonts().front(), "Lato-Bold");
  EXPECT_GT(Manager().AllFonts().size(), 8u);
}

TEST_F(LocalizeTest, ShowsMissingTextsByTheirKeys) {
  EXPECT_EQ(Manager().GetLocalizeStr("No_Such_Text"), "No_Such_Text");
  EXPECT_EQ(Manager().GetLocalizeStr(""), "");
}

TEST_F(LocalizeTest, KeepsItsTextsWhenNewOnesAreDamaged) {
  Listener listener;
  LocalizeManager::OnLocalizeChangeEvent.Add(&listener, &Listener::Count);
  EXPECT_TRUE(Load("a,good\n", "bad\n"));
  EXPECT_EQ(listener.changes, 1);
  EXPECT_FALSE(Load("a,worse\nb\n"));
  EXPECT_NE(TakeErrors().find("LangKR.csv:2 row read failed"), std::string::npos);
  EXPECT_FALSE(Manager().SetCurrentLanguage(LanguageCode::EN, {{"LangEN.csv", "Key,Value\nstring,string\na,other\n"}}));
  EXPECT_NE(TakeErrors().find("LangProhibit.csv is missing"), std::string::npos);
  EXPECT_EQ(Manager().GetLocalizeStr("a"), "good");
  EXPECT_TRUE(Manager().HasExceptStringIn("so bad"));
  EXPECT_EQ(Manager().CurrentLanguage(), LanguageCode::KR);
  EXPECT_EQ(listener.changes, 1);
}

TEST_F(LocalizeTest, FindsALanguageWithTexts) {
  EXPECT_EQ(LocalizeManager::WithTexts(LanguageCode::KR), LanguageCode::KR);
  EXPECT_EQ(LocalizeManager::WithTexts(LanguageCode::DE), LanguageCode::EN);
  BundleManifest damaged;
  damaged.name = BundleOf(PathType::scriptableobjects);
  damaged.path = "/dev/null";
  ResourceManager::Instance().AddBundleManifest(damaged);
  EXPECT_EQ(LocalizeManager::WithTexts(LanguageCode::KR), LanguageCode::KR) << "a damaged download changes nobody's choice";
  EXPECT_NE(TakeErrors(), "");
}

TEST_F(LocalizeTest, ObeysTheCommandsInTexts) {
  struct Case {
    const char* text;
    TextArguments arguments;
    const char* result;
  };
  const Case cases[] = {
      {"", {}, ""},
      {"a<%1%>b<%enter%>c<%2%>", {"1", ""}, "a1b\nc"},
      {"<% 2 %>", {"1"}, "paramError=2"},
      {"<%KEY:other%>", {"1"}, "paramError=1!"},
      {"<%key:Nobody%>", {}, "Nobody"},
      {"<%1%><%kr:가/이%>", {"한"}, "한이"},
      {"<%1%><%kr:가/이%>", {"하"}, "하가"},
      {"<%1%><%kr:가/이%>", {"x"}, "x가"},
      {"<%kr:이/가%>x", {}, "x"},
      {"<%kr:x%>", {}, "error(x)"},
      {"<%0%><%Text:x%><%what:1/2%>", {}, "errorCmd(0)errorCmd(text)errorCmd(what)"},
      {"a<%b", {}, "a<%b"},
      {"<%>x<%1%>", {}, "errorCmd(>x1)"},
      {"a<%enter%>b<%c", {}, "a\nb"},
      {"<%key:loop%>", {}, "xxxxoverflow(text)overflow(key)"},
      {"<%test_value:#FF0000/7/1%>", {}, "<color=#FF0000>1,012.35%</color>"},
      {"<%test_value:#FF0000/7/1/ True%>", {"3"}, "<color=#FF0000>-25%</color>"},
      {"<%test_value:#FF0000/8/1%>", {}, "<color=#FF0000></color>"},
      {"<%test_value:#FF0000/7%>", {}, "error(#FF0000/7)"},
      {"<%test_plain:red/7/1/true%>", {}, "<color=red>5%</color>"},
  };
  for (const Case& each : cases) EXPECT_EQ(Write(each.text, each.arguments), each.result) << each.text;
}
}
