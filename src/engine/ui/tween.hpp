#pragma once
#include "base/record.hpp"
#include "engine/scene/component.hpp"

ENUM(TweenKind, (shake, 0) (flash) (hop) (pop) (appear) (breathe));

// A small movement of the element on its node. Shake and flash wait for Play; pop and appear begin whenever it is shown; hop and
// breathe go on forever.
class Tween : public Component {
 public:
  void Play();  // from its beginning
  bool IsPlaying() const { return m_isPlaying; }

 protected:
  void OnEnabled() override;
  void OnFrame() override;

 private:
  void Show(float _share);  // 1 is its end

  float m_played = 0;
  bool m_isPlaying = false;

  FIELDS(Tween, Component, (TweenKind, m_kind) (float, m_amount, 1) (float, m_time, 0.2f));
};
