#pragma once
#include "balance/enums.hpp"
#include "base/big_integer.hpp"
#include "base/record.hpp"

#include <array>

// What a battle object is able to do: three whole numbers of any size, each with twelve percent layers, and rates as fractions
// (0.1 is 10 percent). Every value is known by the StatusType that tables give it.
struct BattleObjectStat : Record {
  RECORD_FIELDS(BattleObjectStat, Record,
    (BigInteger, MaxHealthPoint) (BigInteger, Attack) (float, CriticalChance) (double, CriticalMultiplier) (float, MinDamage)
    (float, MaxDamage) (float, MoveSpeed) (float, MoveSpeedPercent) (double, DefaultSkillDamage) (double, DefaultSkillDamagePlus)
    (double, ActiveSkillDamage) (double, ActiveSkillDamagePlus) (double, FireAttack) (double, FireAttackPlus) (double, WaterAttack)
    (double, WaterAttackPlus) (double, AirAttack) (double, AirAttackPlus) (double, EarthAttack) (double, EarthAttackPlus)
    (double, NormalMonsterDamage) (double, NormalMonsterDamagePlus) (double, BossDamage) (double, BossDamagePlus)
    (double, PlayerCharacterDamage) (double, Damage) (double, DamagePlus) (float, TakeCriticalChance)
    (double, TakeCriticalMultiplier) (double, TakeDefaultSkillDamage) (double, TakeActiveSkillDamage) (float, FireResist)
    (float, WaterResist) (float, AirResist) (float, EarthResist) (double, TakeNormalMonsterDamage) (double, TakeBossDamage)
    (double, TakePlayerCharacterDamage) (double, Reduction) (float, AttackSpeed) (float, AllSpeed) (float, CoolTime)
    (BigInteger, EnemyKillHealing) (double, OneHandMeeleDamage) (double, MagicianDamage) (double, BreakDownDamage) (float, CCResist));

  // A whole number times (1 + each of these): Percent, PercentPlus, PercentPlus_2 to _10, PercentPlus_AD.
  using Layers = std::array<double, 12>;
  Layers MaxHealthPointPercent{}, AttackPercent{}, EnemyKillHealingPercent{};

  void ApplyPercentages();       // works the layers and MoveSpeedPercent into their values; they stay, so once is enough
  void ClearPercentageValues();  // … and this makes sure of it
  void Add(const BattleObjectStat& _other);

  void SetMultStatValue(StatusType _type, float _factor);
  void SetStatWithStringValue(StatusType _type, std::string_view _text);  // 0 for a text that does not fit the value
  std::string GetStatToString(StatusType _type) const;                    // empty for a type without a value here

  // Calls it with the value of this type: a BigInteger, a double or a float. Not for types without a value here.
  template <class Function>
  void Visit(StatusType _type, Function _see) {
    const Place place = PlaceOf(_type);
    char* at = reinterpret_cast<char*>(this) + place.offset;
    if (place.kind == Place::Whole) _see(*reinterpret_cast<BigInteger*>(at));
    else if (place.kind == Place::Double) _see(*reinterpret_cast<double*>(at));
    else if (place.kind == Place::Float) _see(*reinterpret_cast<float*>(at));
  }
  template <class Function>
  void Visit(StatusType _type, Function _see) const {
    const_cast<BattleObjectStat*>(this)->Visit(_type, [&](const auto& _value) { _see(_value); });
  }
  template <class Function>
  void VisitAll(Function _see) {  // with the type first
    for (int32_t i = 1; i < static_cast<int32_t>(StatusType::End); i++) {
      const StatusType type = static_cast<StatusType>(i);
      Visit(type, [&](auto& _value) { _see(type, _value); });
    }
  }

 private:
  struct Place {
    enum Kind : uint8_t { None, Whole, Double, Float } kind = None;
    uint16_t offset = 0;
  };
  using Places = std::array<Place, static_cast<size_t>(StatusType::End) + 1>;
  static Places FindPlaces();
  static Place PlaceOf(StatusType _type);
};
