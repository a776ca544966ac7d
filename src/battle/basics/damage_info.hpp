#pragma once
#include "base/big_integer.hpp"
#include "base/object.hpp"
#include "battle/basics/enums.hpp"

class BattleObjectBase;

// A blow or a healing on its way to whoever gets it.
struct DamageInfo {
  Ref<BattleObjectBase> owner = {};       // who strikes
  Ref<BattleObjectBase> target = {};      // who was aimed at
  OwnerType ownerType = OwnerType::None;  // whose stat is the base: Self and Caster the owner's, Hit that of who gets it
  StatusType statType = StatusType::None;
  DamageType damageType = DamageType::Attack;
  SkillType skillType = SkillType::None;
  ElementType elementType = ElementType::None;
  float statMult = 0;
  int32_t skillID = 0;
  BigInteger fixedDamage = {};  // of burns and the like, known when they began
};

// What became of it.
struct DamageResultInfo {
  BattleObjectBase* attackedObject = nullptr;
  BigInteger resultDamage = {};
  DamageType damageType = DamageType::Attack;
  bool isKill = false;
  bool isDotDamage = false;
  bool isCritical = false;
  int32_t skillID = 0;
};
