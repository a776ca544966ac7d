#include "ui/framework/gui_test.hpp"

namespace {
class ToastTest : public GuiTest {
 protected:
  float Seen() {
    Node& canvas = Gui().GetCanvas(GuiLayer::Layer5).GetNode();
    return canvas.GetInChildren<GuiToastMessage>().at(0)->GetNode().GetInChildren<Animator>().at(0)->GetNode().Get<Element>()->fade;
  }
};

TEST_F(ToastTest, ANewOneHasAllOfItsTime) {
  Screens::Get().Toast("one", 1);
  RunFrames(50);
  EXPECT_EQ(Seen(), 1);
  Screens::Get().Toast("two", 1);
  RunFrames(50);
  EXPECT_EQ(Seen(), 1);
  RunFrames(40);
  EXPECT_EQ(Seen(), 0);
}

TEST_F(ToastTest, WaitsForWhatItWouldCover) {
  const auto cover = [&](int _frames) {
    Gui().Show("RewardPopup", GuiLayer::Layer3);
    RunFrames(_frames);
    EXPECT_EQ(Seen(), 0);
    Gui().Hide("RewardPopup");
    RunFrames(20);
  };
  Screens::Get().Toast("done", 1);
  RunFrames(5);
  cover(90);
  EXPECT_EQ(Seen(), 1) << "nobody had read it";
  RunFrames(30);
  cover(20);
  EXPECT_EQ(Seen(), 0);
}
}
