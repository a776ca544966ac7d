#include "engine/ui/animator.hpp"

#include "engine/ui/element.hpp"
#include "ui/framework/gui_test.hpp"

namespace {
TEST_F(GuiTest, WhatSlidInIsGoneAfterItsScreenWasHidden) {
  Layouts::Get().Add("TestSlide", R"(<node><node class="Animator" m_clips="slide-in" at="0 0 300 30"/></node>)");
  Node& screen = Layouts::Get().Make("TestSlide", Gui().GetCanvas(GuiLayer::Layer3).GetNode());
  const Ref<Animator> animator = screen.GetInChildren<Animator>().at(0);
  const Element& part = *animator->GetNode().Get<Element>();
  EXPECT_EQ(part.fade, 0);
  animator->SetTrigger("In");
  RunFrames(60);
  EXPECT_EQ(part.fade, 1);
  screen.SetActive(false);
  screen.SetActive(true);
  RunFrames(2);
  EXPECT_EQ(part.fade, 0);
  Layouts::Get().Forget();
}
}
