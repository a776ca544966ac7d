#include "growth/rules/stats.hpp"

#include "balance/index/status.hpp"
#include "balance/index/table_manager.hpp"
#include "base/utils_battle.hpp"

namespace Growth {

namespace {

using Layers = std::array<StatusType, 12>;

using enum StatusType;
constexpr Layers AttackLayers = {AttackPercent,       AttackPercentPlus,   AttackPercentPlus_2,  AttackPercentPlus_3,
                                 AttackPercentPlus_4, AttackPercentPlus_5, AttackPercentPlus_6,  AttackPercentPlus_7,
                                 AttackPercentPlus_8, AttackPercentPlus_9, AttackPercentPlus_10, AttackPercentPlus_AD};
constexpr Layers HealthLayers = {MaxHealthPointPercent,       MaxHealthPointPercentPlus,    MaxHealthPointPercentPlus_2,
                                 MaxHealthPointPercentPlus_3, MaxHealthPointPercentPlus_4,  MaxHealthPointPercentPlus_5,
                                 MaxHealthPointPercentPlus_6, MaxHealthPointPercentPlus_7,  MaxHealthPointPercentPlus_8,
                                 MaxHealthPointPercentPlus_9, MaxHealthPointPercentPlus_10, MaxHealthPointPercentPlus_AD};
constexpr Layers HealingLayers = {EnemyKillHealingPercent,       EnemyKillHealingPercentPlus,    EnemyKillHealingPercentPlus_2,
                                  EnemyKillHealingPercentPlus_3, EnemyKillHealingPercentPlus_4,  EnemyKillHealingPercentPlus_5,
                                  EnemyKillHealingPercentPlus_6, EnemyKillHealingPercentPlus_7,  EnemyKillHealingPercentPlus_8,
                                  EnemyKillHealingPercentPlus_9, EnemyKillHealingPercentPlus_10, EnemyKillHealingPercentPlus_AD};

BigInteger WithLayers(const Stats& _stats, StatusType _base, const Layers& _layers) {
  BigInteger value = _stats.Number(_base);
  for (const StatusType layer : _layers) value = UtilsBattle::Mult(value, 1 + _stats.Rate(layer));
  return value;
}

bool IsNumber(StatusType _type) { return TableManager::Status::GetStatusMeasureType(_type) == MeasureType::Number; }
BigInteger Whole(double _value) { return TableUtils::FloorToLong(_value, 2); }

}

BigInteger& Stats::NumberAt(StatusType _type) {
  const size_t place = Place(_type);
  if (!std::exchange(m_hasNumber[place], true)) m_numberTypes.push_back(_type);
  return m_numbers[place];
}

double& Stats::RateAt(StatusType _type) {
  const size_t place = Place(_type);
  if (!std::exchange(m_hasRate[place], true)) m_rateTypes.push_back(_type);
  return m_rates[place];
}

void Stats::Add(StatusType _type, const BigInteger& _value) { NumberAt(_type) += _value; }
void Stats::AddRate(StatusType _type, double _value) { RateAt(_type) += _value; }

void Stats::Add(StatusType _type, double _value) {
  if (IsNumber(_type)) NumberAt(_type) += Whole(_value);
  else RateAt(_type) += _value;
}

void Stats::AddScaled(StatusType _type, double _value, double _ratio) {
  if (IsNumber(_type)) NumberAt(_type) += UtilsBattle::Mult(Whole(_value), _ratio);
  else RateAt(_type) += _value * _ratio;
}

void Stats::AddScaled(const StatList& _stats, double _ratio) {
  for (const auto& [type, value] : _stats) AddScaled(type, value, _ratio);
}

void Stats::ScaleRate(StatusType _type, double _factor) { m_rates[Place(_type)] *= _factor; }

void Stats::AddWithin(const Stats& _source, bool _withLimits) {
  for (const StatusType type : _source.m_numberTypes) {
    BigInteger& total = NumberAt(type);
    total += _source.Number(type);
    if (!_withLimits) continue;
    if (const auto limits = TableManager::Status::GetCharacterStatus(type)) total = std::max(total, Whole(limits->Min));
  }
  for (const StatusType type : _source.m_rateTypes) {
    double& total = RateAt(type);
    total += _source.Rate(type);
    if (!_withLimits) continue;
    const auto limits = TableManager::Status::GetCharacterStatus(type);
    if (!limits) continue;
    total = std::max(total, limits->Min);
    if (limits->Max > 0) total = std::min(total, limits->Max);
  }
}

void Stats::Clear() {
  for (const StatusType type : m_numberTypes) m_numbers[Place(type)] = 0;
  for (const StatusType type : m_rateTypes) m_rates[Place(type)] = 0;
  m_hasNumber.fill(false);
  m_hasRate.fill(false);
  m_numberTypes.clear();
  m_rateTypes.clear();
}

BigInteger Stats::FinalAttack() const { return WithLayers(*this, Attack, AttackLayers); }
BigInteger Stats::FinalMaxHealth() const { return WithLayers(*this, MaxHealthPoint, HealthLayers); }
BigInteger Stats::FinalEnemyKillHealing() const { return WithLayers(*this, EnemyKillHealing, HealingLayers); }

}
