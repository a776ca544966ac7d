#include "engine/ui/localize_string.hpp"

#include "engine/assets/localize_manager.hpp"
#include "ui/framework/gui_test.hpp"

namespace {
TEST_F(GuiTest, LabelsFollowTheLanguageAtOnce) {
  LocalizeManager& texts = LocalizeManager::Instance();
  texts.SetCurrentLanguageStreaming(LanguageCode::EN);
  Layouts::Get().Add("TestLabel", R"(<node><label text="ui_common_w_confirm" at="0 0 300 30"/></node>)");
  LocalizeString& label =
      *Layouts::Get().Make("TestLabel", Gui().GetCanvas(GuiLayer::Layer3).GetNode()).GetInChildren<LocalizeString>().at(0);
  RunFrames(1);
  const float english = label.GetPreferredSize().x;
  texts.SetCurrentLanguageStreaming(LanguageCode::KR);
  EXPECT_EQ(label.GetText(), "확인");
  EXPECT_NE(label.GetPreferredSize().x, english);
  texts.SetCurrentLanguageStreaming(LanguageCode::EN);
  EXPECT_EQ(label.GetPreferredSize().x, english);
  label.SetCustomText("Rowan");
  texts.SetCurrentLanguageStreaming(LanguageCode::KR);
  EXPECT_EQ(label.GetText(), "Rowan");
  Layouts::Get().Forget();
}
}
