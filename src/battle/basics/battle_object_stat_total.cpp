/*
 * Turns a sum of stats into the values that count in a fight. Renew works on a copy: it applies
 * the limits, spreads AllSpeed, applies the percentages and limits the whole numbers again. Then
 * it takes over everything but the maximum health, which goes through SetMaxHealthPoint so that
 * listeners hear of it. Those listeners may call Renew again from inside, which m_renewals
 * detects.
 */
#include "battle/basics/battle_object_stat_total.hpp"

#include "balance/index/status.hpp"

using namespace TableManager;

namespace {
constexpr StatusType UpperLimits[] = {StatusType::CriticalChance,
                                      StatusType::MoveSpeedPercent,
                                      StatusType::TakeCriticalChance,
                                      StatusType::TakeDefaultSkillDamage,
                                      StatusType::TakeActiveSkillDamage,
                                      StatusType::FireResist,
                                      StatusType::WaterResist,
                                      StatusType::AirResist,
                                      StatusType::EarthResist,
                                      StatusType::TakeNormalMonsterDamage,
                                      StatusType::TakeBossDamage,
                                      StatusType::TakePlayerCharacterDamage,
                                      StatusType::Reduction,
                                      StatusType::AttackSpeed,
                                      StatusType::AllSpeed,
                                      StatusType::CoolTime};

// The table's limit is a float and is converted to the type of the stat before comparing, so one
// function serves floats and doubles.
void LimitAbove(BattleObjectStat& _stat, StatusType _type) {
  const float limit = Status::GetCharacterStatus_FloatMax(_type);
  _stat.Visit(_type, [&]<class T>(T& _value) {
    if (_value > T(limit)) _value = T(limit);
  });
}

// The lower limits lose their fraction, 1.9 becomes 1. Renew needs this twice, since negative
// percent layers can push the numbers below the limit again.
void LimitWholeNumbers(BattleObjectStat& _stat) {
  const auto least = [](StatusType _type) { return BigInteger(static_cast<int32_t>(Status::GetCharacterStatus_FloatMin(_type))); };
  _stat.MaxHealthPoint = std::max(_stat.MaxHealthPoint, least(StatusType::MaxHealthPoint));
  _stat.Attack = std::max(_stat.Attack, least(StatusType::Attack));
}
}

void BattleObjectStat_Total::Renew(const BattleObjectStat& _sum) {
  BattleObjectStat next = _sum;
  LimitWholeNumbers(next);
  for (const StatusType type : UpperLimits) LimitAbove(next, type);
  next.CriticalMultiplier = std::max(next.CriticalMultiplier, 0.0);
  next.MaxDamage = std::max(next.MaxDamage, Status::GetCharacterStatus_FloatMin(StatusType::MaxDamage));
  // MaxDamage must be settled first, because it has the last word: with a MaxDamage of 0.9, a
  // MinDamage of 1.2 ends as 0.9.
  next.MinDamage = std::min(std::max(next.MinDamage, Status::GetCharacterStatus_FloatMin(StatusType::MinDamage)), next.MaxDamage);
  // AllSpeed is already limited here. Its addition can lift both sums over their own limits, hence
  // the second cut: 0.4 and 0.3 make 0.7, which a limit of 0.5 brings back to 0.5.
  next.AttackSpeed += next.AllSpeed;
  next.MoveSpeedPercent += next.AllSpeed;
  LimitAbove(next, StatusType::AttackSpeed);
  LimitAbove(next, StatusType::MoveSpeedPercent);

  const BigInteger bareSum = next.MaxHealthPoint;
  next.ApplyPercentages();
  LimitWholeNumbers(next);
  // Puts the old maximum into the copy, so that the assignment below does not change it
  // unannounced. Listeners then find all other stats already new.
  const BigInteger health = std::exchange(next.MaxHealthPoint, MaxHealthPoint);
  static_cast<BattleObjectStat&>(*this) = next;

  // Whoever hears of a new maximum may gain or lose a buff, which renews all this again. The last renewal holds.
  const uint32_t renewal = ++m_renewals;
  // From 120, with a bare sum of 100 and 150 after percentages, listeners hear 120 to 100, then
  // 100 to 150. If the first call sets off another Renew, the second step is left out, as its
  // health is outdated.
  SetMaxHealthPoint(bareSum);
  if (renewal == m_renewals) SetMaxHealthPoint(health);
}

void BattleObjectStat_Total::SetMaxHealthPoint(const BigInteger& _value) {
  const BigInteger before = std::exchange(MaxHealthPoint, _value);
  // Passes a copy of the new maximum, so a renewal inside one listener does not alter the value
  // given to the others.
  if (before != MaxHealthPoint) maxHPChanged.Raise(before, BigInteger(MaxHealthPoint));
}
