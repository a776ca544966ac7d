#pragma once
#include "engine/scene/opt.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"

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

class GaugeTime : public Component {
 public:
  void Initialize(float _maxTime);
  void SetTime(float _seconds);

 private:
  float m_maxTime = 1;
  int32_t m_shown = -1;

  FIELDS(GaugeTime, Component, (Ref<Gauge>, m_timeSlider) (Ref<LocalizeString>, m_timeString));
};
