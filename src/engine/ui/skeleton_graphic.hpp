#pragma once
#include "engine/skeleton/skeleton.hpp"
#include "engine/ui/element.hpp"

// A moving figure in the interface, looking to the right. It fills its place: 2.2 battlefield units high, the feet 6 % above the
// lower edge. The layout says what it begins with.
class SkeletonGraphic : public Element {
 public:
  // Null data, or a name that nobody drew, leaves the place empty. An empty movement is the figure's first one.
  void SetData(const std::string& _figure, const std::string& _movement = "", bool _isLoop = true);
  void SetAnimation(const std::string& _movement, bool _isLoop = true) { GetSkeleton().animation.Play(_movement, _isLoop); }
  Skeleton& GetSkeleton();  // for all else: clothes, queue, speed, moments and ends

  void SetZoom(float _scale) { m_scale = _scale; }          // around the middle of its place
  void SetRecolorFade(float _amount) { m_fade = _amount; }  // how much of the layout's recolor shows

 protected:
  void OnCreated() override { GetSkeleton(); }
  void OnFrame() override;
  void Draw(Painter& _painter) override;

 private:
  Skeleton m_skeleton;
  bool m_isBuilt = false;

  FIELDS(SkeletonGraphic, Element, (std::string, m_data) (std::string, m_animation) (std::string, m_skin, "default") (float, m_scale, 1) (std::string, m_recolor)
    (float, m_fade, 1));
};
