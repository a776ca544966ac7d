#pragma once
#include "engine/scene/node.hpp"

// A film made of what lies in its node: to be seen while it plays.
class VideoPlayer : public Component {
 public:
  void Play() { GetNode().SetActive(true); }
  void Stop() { GetNode().SetActive(false); }
  double GetLength() const { return m_length; }  // seconds

  FIELDS(VideoPlayer, Component, (float, m_length));
};
