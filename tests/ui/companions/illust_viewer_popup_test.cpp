#include "ui/companions/illust_viewer_popup.hpp"
#include "ui/framework/fade_popup.hpp"
#include "ui/framework/gui_test.hpp"

namespace {
class IllustViewerTest : public GuiTest {
 protected:
  IllustViewerTest() {
    GuiManager::sizeWithoutWindow = {720, 1280};  // the window has turned
    IllustViewerPopup::FadeIn("illust_1002");
    RunFrames(120);
  }
  ~IllustViewerTest() override { GuiManager::sizeWithoutWindow = {1280, 720}; }
  static Vector2 Shape() { return Gui().GetCanvas(GuiLayer::Layer3).GetReference(); }
};

TEST_F(IllustViewerTest, TurnsOnlyInDarkness) {
  EXPECT_EQ(Shape(), (Vector2{720, 1280}));
  Gui().OnEscape();
  RunFrames(20);
  EXPECT_EQ(Shape(), (Vector2{720, 1280}));
  Gui().OnEscape();  // darkness cannot be skipped
  RunFrames(20);
  EXPECT_EQ(Shape(), (Vector2{1280, 720}));
  EXPECT_TRUE(Gui().Find<FadePopup>());
  RunFrames(80);
  EXPECT_FALSE(Gui().Find<FadePopup>());
}

TEST_F(IllustViewerTest, TurnsBackWhenSomebodyElseHidesIt) {
  Gui().HideGuiBaseAll(false);
  EXPECT_EQ(Shape(), (Vector2{1280, 720}));
}
}
