#pragma once
#include "battle/basics/battle_part.hpp"
#include "battle/basics/skill_info.hpp"

#include <memory>

class BattleObjectBase;
class BuffContainer;
class BuffDetailBase;

// One buff: how long it lasts, and what it does while it is in use.
class BuffBase : public BattlePart {
 public:
  BuffBase(BuffContainer& _container, BattleObjectBase* _caster, float _duration, const SkillInfo& _skill);
  ~BuffBase() override;

  void StartBuff();
  void PauseBuff();  // a stronger one of its kind takes its place
  void UpdateBuff();
  bool UpdateCooltime();  // false when its time is over
  void Remove();          // from its object; it may be in the middle of something
  void Dispose();         // its effect ends for good

  BuffContainer& Container;
  const Ref<BattleObjectBase> Caster;
  const SkillInfo Skill;
  float Duration;  // what is left of it
  bool IsCooltimePause = false;

 private:
  const bool m_endsByTime;
  std::unique_ptr<BuffDetailBase> m_detail;  // null for a kind that nobody knows
};
