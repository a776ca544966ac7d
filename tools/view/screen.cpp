#include "screen.hpp"

#include "samples.hpp"
#include "ui/framework/gui_manager.hpp"

namespace {
Node& Build(NodeLayout _drawn) {
  _drawn.isActive = true;
  ShowSamples(_drawn);
  NodeLayout layout = Layouts::Get().Finish(std::move(_drawn));
  LeaveClassesOut(layout);
  return Instantiate(layout, GuiManager::Instance().GetCanvas(GuiLayer::Layer3).GetNode());
}
}

Ref<Node> ShowLayout(const std::string& _name) {
  ShowNothing();
  NodeLayout layout = Layouts::Get().ReadDrawn(_name);
  const std::string behind = Drawn::Get(layout, "behind");
  if (behind.empty()) Build({.name = "backdrop", .classes = {"image"}, .constants = {{"look", "backdrop"}, {"cover", "true"}}});
  else if (Layouts::Get().Exists(behind)) Build(Layouts::Get().ReadDrawn(behind));
  const Vector2 upright{720, 1280}, lying{1280, 720};
  GuiManager::Instance().GetCanvas(GuiLayer::Layer3).SetReference(_name == "IllustViewerPopup" ? upright : lying);
  return &Build(std::move(layout));
}

void ShowNothing() {
  for (const Ref<Node>& child : GuiManager::Instance().GetCanvas(GuiLayer::Layer3).GetNode().Children()) child->Destroy();
}
