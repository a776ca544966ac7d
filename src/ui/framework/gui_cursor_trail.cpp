#include "ui/framework/gui_cursor_trail.hpp"

#include "engine/input/input.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, GuiCursorTrail);

void GuiCursorTrail::OnFrame() {
  for (const Input::Finger& finger : Input::Get().Fingers())
    if (finger.phase == Input::Phase::Began) Shine(finger.place);
}

void GuiCursorTrail::Shine(Vector2 _pixel) {
  Canvas& canvas = GuiManager::Instance().GetCanvas(GuiLayer::Layer5);
  auto& light = m_touchParticle->Copy<UIParticleController>(canvas.GetNode());
  light.SetPosition(canvas.ToWindow().Back() * _pixel);
  light.SetStopEvent([node = Ref<Node>(&light.GetNode())] {
    if (node) node->Destroy();
  });
  light.PlayParticle();
}
