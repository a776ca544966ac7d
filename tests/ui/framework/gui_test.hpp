#pragma once
#include "engine/input/input.hpp"
#include "engine/scene/probe.hpp"
#include "engine/ui/layouts.hpp"
#include "ui/framework/gui_manager.hpp"

// A game without a window: screens are arranged and can be pressed.
class GuiTest : public SceneTest {
 protected:
  GuiTest() { GuiManager::Instance(); }
  ~GuiTest() override { SingletonComponent<>::ReleaseSingletons(); }

  static GuiManager& Gui() { return GuiManager::Instance(); }
  static Vector2 MiddleOf(Element& _element) {
    const Vector2 size = _element.GetSize();
    return _element.ToWindow() * Vector2{size.x / 2, size.y / 2};
  }
  void Press(Vector2 _pixel) {
    Input::Get().Press(0, _pixel);
    RunFrames(1);
    Input::Get().Release(0, _pixel);
    RunFrames(1);
  }
  void Press(Node& _node) { Press(MiddleOf(*_node.Get<Element>())); }
  void Pull(Vector2 _from, Vector2 _way, int _frames) {
    Input::Get().Press(0, _from);
    RunFrames(1);
    for (int i = 1; i <= _frames; i++) {
      Input::Get().Move(0, _from + _way * (static_cast<float>(i) / static_cast<float>(_frames)));
      RunFrames(1);
    }
    Input::Get().Release(0, _from + _way);
    RunFrames(1);
  }
};
