#pragma once
#include "base/big_integer.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/tween.hpp"

// What a fight asks for and how much time is left. The mode knows these values; the gauges only show them.
class GaugeCount : public Component {
 public:
  void Initialize(int32_t _maxCount);
  void SetCount(int32_t _count);

 protected:
  virtual void OnCount(bool /*isReached*/) {}

 private:
  int32_t m_count = -1, m_maxCount = 1;

  FIELDS(GaugeCount, Component, (Opt<Gauge>, m_countSlider) (Ref<LocalizeString>, m_countString));
};

// … where there is no end to them.
class GaugeKillCount : public Component {
 public:
  void SetCount(int32_t _count) { m_countString->SetCustomText(std::to_string(_count)); }
  FIELDS(GaugeKillCount, Component, (Ref<LocalizeString>, m_countString));
};

// … before a boss comes.
class SeasonDungeonGauge : public GaugeCount {
  void OnCount(bool _isReached) override;
  FIELDS(SeasonDungeonGauge, GaugeCount, (Ref<Node>, m_bossOn) (Ref<Node>, m_bossOff));
};

// The score against the boss of the week: a bar that empties with each share of the boss's health and takes another color then.
class GaugeMileage : public Component {
 public:
  void SetScore(const BigInteger& _score, const BigInteger& _lap, float _groggy);

 private:
  BigInteger m_score = -1;
  BigInteger m_laps;
  size_t m_color = 0;

  FIELDS(GaugeMileage, Component, (List<Color>, m_gaugeColors) (Ref<Gauge>, m_countSlider) (Ref<Gauge>, m_groggySlider) (Ref<Element>, m_countImage)
    (Ref<Element>, m_countImageBack) (Ref<LocalizeString>, m_countString) (Ref<Tween>, m_colorTween) (Ref<Tween>, m_shakeTween));
};

class GaugeTime : public Component {
 public:
  void Initialize(float _maxTime);
  void SetTime(float _seconds);

 private:
  float m_maxTime = 1;
  int32_t m_shown = -1;

  FIELDS(GaugeTime, Component, (Ref<Gauge>, m_timeSlider) (Ref<LocalizeString>, m_timeString));
};
