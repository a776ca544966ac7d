#pragma once
#include "base/big_integer.hpp"
#include "battle/basics/damage_bonuses.hpp"
#include "battle/basics/enums.hpp"

#include <functional>
#include <map>
#include <set>

class BattleObjectBase;

// Who has done what with which skill, for those who balance the game. A battle writes it only while BattleBase::log is set.
class BattleLog {
 public:
  struct BattleLogData {
    int32_t totalKills = 0, deadCounts = 0;
    float liveTimeTotal = 0;
    BigInteger totalDamage, totalDamaged, totalHeal, totalHealed;
    std::map<StyleType, BigInteger> damageByStyle;
  };
  struct BattleLogSkillData {
    SkillType skillType = SkillType::None;
    int32_t useCount = 0, finalAttackCount = 0;  // kills
    BigInteger totalSkillDamages, totalDotDamages, totalSkillHeals;
    std::set<int32_t> hitTargets;  // by their UniqueID
  };
  struct Factors {            // of a blow; their product is its damage
    const BigInteger& value;  // attack or health, whichever the skill goes by
    double skill;
    const DamageBonuses& bonuses;
    double reduction, spread, critical;
  };
  struct Hit {
    BattleObjectBase* by;  // null for one who has left
    BattleObjectBase& to;
    const BigInteger& amount;
    int32_t skillID = 0;  // 0 for none
    SkillType type = SkillType::None;
    bool isKill = false;
    const Factors* factors = nullptr;  // none for burns
  };
  void AddUse(const BattleObjectBase& _unit, int32_t _skillID, SkillType _type);
  void AddDamage(const Hit& _hit);
  void AddDotDamage(const Hit& _hit);  // of the skill; the unit deals it when it counts
  void AddHeal(const Hit& _hit);
  void AddDeath(const BattleObjectBase& _unit);

  std::map<int32_t, BattleLogData> units;                            // of the player's side, by their id
  std::map<std::pair<int32_t, int32_t>, BattleLogSkillData> skills;  // by unit and skill
  std::function<void(const Hit&)> whenHurt;                          // hears of both sides

 private:
  BattleLogData* Find(BattleObjectBase* _object);
  BattleLogSkillData* FindSkill(const Hit& _hit);
};
