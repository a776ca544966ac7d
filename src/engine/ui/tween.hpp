#pragma once
#include "base/record.hpp"
#include "engine/scene/component.hpp"

class LocalizeString;

ENUM(TweenKind, (shake, 0) (flash) (hop) (pop) (appear) (breathe));

// A small movement of the element on its node. Shake and flash wait for Play; pop and appear begin whenever it is shown; hop and
// breathe go on forever.
class Tween : public Component {
 public:
  static void Pop(LocalizeString& _value);  // it has just changed: it is large for a moment
  static void Pop(Node& _picture, float _side = 0.5f);
  void Play();  // from its beginning
  bool IsPlaying() const { return m_isPlaying; }

 protected:
  void OnEnabled() override;
  void OnFrame() override;

 private:
  void Show(float _share);  // 1 is its end

  float m_played = 0;
  bool m_waits = false;
  float m_side = 0.5f;  // from where it grows, 0 is its left end
  bool m_isPlaying = false;

  FIELDS(Tween, Component, (TweenKind, m_kind) (float, m_amount, 1) (float, m_time, 0.2f));
};
