#pragma once
#include "engine/ui/element.hpp"

// A moving figure in the interface. It fills its place: 2.2 battlefield units high, feet 6 % above the lower edge.
class SkeletonGraphic : public Element {
 public:
  void SetData(const std::string& _figure) { m_data = _figure; }
  void SetAnimation(const std::string& _name, bool /*isLoop*/ = true) { m_animation = _name; }
  void SetSkin(const std::string& _skin) { m_skin = _skin; }

  FIELDS(SkeletonGraphic, Element, (std::string, m_data) (std::string, m_animation) (std::string, m_skin, "default") (float, m_scale, 1) (std::string, m_recolor)
    (float, m_fade, 1));
};
