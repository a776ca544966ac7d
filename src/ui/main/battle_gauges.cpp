#include "ui/main/battle_gauges.hpp"

#include "base/biginteger_manager.hpp"
#include "base/date_time.hpp"

REGISTER(Component, GaugeCount);
REGISTER(Component, GaugeKillCount);
REGISTER(Component, GaugeMileage);
REGISTER(Component, GaugeTime);
REGISTER(Component, SeasonDungeonGauge);

void GaugeCount::Initialize(int32_t _maxCount) {
  m_maxCount = std::max(_maxCount, 1);
  m_count = -1;
  SetCount(0);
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

void GaugeMileage::SetScore(const BigInteger& _score, const BigInteger& _lap, float _groggy) {
  m_groggySlider->SetValue(_groggy);
  if (_score == m_score || _lap <= 0 || m_gaugeColors.empty()) return;
  const bool isNew = _score < m_score || m_score < 0;  // another fight
  m_score = _score;
  const BigInteger laps = _score / _lap;
  if (isNew) m_color = 0;
  else if (laps > m_laps) m_color++;
  m_laps = laps;
  m_countImage->SetColor(m_gaugeColors[m_color % m_gaugeColors.size()]);
  m_countImageBack->SetColor(m_gaugeColors[(m_color + 1) % m_gaugeColors.size()]);
  m_countSlider->SetValue(BigintegerManager::BigIntegerPercent(_lap - _score % _lap, _lap));
  m_countString->SetCustomText(BigintegerManager::BigIntegerToStringSuffix(_score));
  if (isNew) return;
  m_colorTween->Play();
  m_shakeTween->Play();
}
