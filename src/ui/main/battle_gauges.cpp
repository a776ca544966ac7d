#include "ui/main/battle_gauges.hpp"

#include "base/date_time.hpp"

REGISTER(Component, GaugeCount);
REGISTER(Component, GaugeKillCount);
REGISTER(Component, GaugeTime);
REGISTER(Component, SeasonDungeonGauge);

void GaugeCount::Initialize(int32_t _maxCount) {
  m_maxCount = std::max(_maxCount, 1);
  m_count = -1;
  SetCount(0);
  m_countSlider->SetValue(1);
}

void GaugeCount::SetCount(int32_t _count) {
  const int32_t count = std::min(_count, m_maxCount);
  if (std::exchange(m_count, count) == count) return;
  m_countSlider->SetValue(static_cast<float>(count) / static_cast<float>(m_maxCount));
  m_countString->SetCustomText(std::to_string(count) + "/" + std::to_string(m_maxCount));
  OnCount(count >= m_maxCount);
}

void SeasonDungeonGauge::OnCount(bool _isReached) {
  m_bossOn->SetActive(_isReached);
  m_bossOff->SetActive(!_isReached);
}

void GaugeTime::Initialize(float _maxTime) {
  m_maxTime = std::max(_maxTime, 1.f);
  m_timeSlider->SetValue(1);
}

void GaugeTime::SetTime(float _seconds) {
  const float time = std::clamp(_seconds, 0.f, m_maxTime);
  m_timeSlider->SetValue(time / m_maxTime);
  const int32_t seconds = static_cast<int32_t>(time);
  if (std::exchange(m_shown, seconds) == seconds) return;
  m_timeString->SetCustomText(ClockText(time));
}
