#include "engine/ui/circle_grid.hpp"

#include "engine/ui/element.hpp"

REGISTER(Component, CircleGrid);

void CircleGrid::OnLateFrame() {
  const Vector2 size = GetNode().Get<Element>()->GetSize();
  const std::vector<Ref<Node>> children = GetNode().Children();
  for (size_t i = 0; i < children.size(); i++) {
    const Ref<Element> child = children[i]->Get<Element>();
    if (!child) continue;
    const double angle = 2 * 3.14159265358979 * static_cast<double>(i) / static_cast<double>(children.size());
    const float w = child->GetPlace().x.length, h = child->GetPlace().y.length;
    const auto x = static_cast<float>(std::cos(angle) * size.x / 2), y = static_cast<float>(std::sin(angle) * size.y / 2);
    child->SetPlace(Place::At({size.x / 2 + x - w / 2, size.y / 2 - y - h / 2, w, h}));
  }
}
