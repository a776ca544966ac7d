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
}
