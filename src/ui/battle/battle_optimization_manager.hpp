#pragma once
#include "core/quality.hpp"

// Where the computer does not keep up, fights are drawn with less, and with more when it does again: never with more than the
// player has chosen.
class BattleOptimizationManager {
 public:
  GraphicQualityType Update(GraphicQualityType _chosen, float _seconds, float _targetFrameRate);  // each frame that is drawn

 private:
  GraphicQualityType m_chosen = GraphicQualityType::High, m_current = GraphicQualityType::High;
  int32_t m_frames = 0;
  float m_time = 0;
};
