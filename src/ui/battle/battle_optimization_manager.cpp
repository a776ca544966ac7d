#include "ui/battle/battle_optimization_manager.hpp"

namespace {
constexpr float TARGET_INTERVAL = 30;  // seconds between two decisions
constexpr float TARGET_FRAMERATE_RATIO_DOWN = 0.7f, TARGET_FRAMERATE_RATIO_UP = 0.95f;

GraphicQualityType Step(GraphicQualityType _quality, int32_t _down) {
  return static_cast<GraphicQualityType>(static_cast<int32_t>(_quality) + _down);
}
}

GraphicQualityType BattleOptimizationManager::Update(GraphicQualityType _chosen, float _seconds, float _targetFrameRate) {
  if (_chosen != m_chosen) {
    m_chosen = m_current = _chosen;
    m_time = 0;
    m_frames = 0;
  }
  m_frames++;
  m_time += _seconds;
  if (m_time <= TARGET_INTERVAL) return m_current;
  const float ratio = static_cast<float>(m_frames) / m_time / _targetFrameRate;
  if (ratio < TARGET_FRAMERATE_RATIO_DOWN && m_current < GraphicQualityType::Low) m_current = Step(m_current, 1);
  else if (ratio > TARGET_FRAMERATE_RATIO_UP && m_current > m_chosen) m_current = Step(m_current, -1);
  m_time = 0;
  m_frames = 0;
  return m_current;
}
