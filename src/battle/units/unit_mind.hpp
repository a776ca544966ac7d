#pragma once
#include "base/action.hpp"
#include "battle/objects/skill_range_target_info.hpp"

class UnitBase;

// Decides what a unit does next, several times a second: it uses a skill, walks to somebody, or stands. While a skill that it
// has chosen goes on, it does not think about anything else.
class UnitMind {
 public:
  explicit UnitMind(UnitBase& _owner);
  virtual ~UnitMind() = default;
  void Think();

 protected:
  virtual void Decide() = 0;

  // Each is true if it has found something to do.
  bool UseActiveSkill();   // the first that is ready
  bool UseDefaultSkill();  // a basic attack by chance
  bool ApproachTarget();   // only if a skill waits for somebody within its reach
  bool Move(Vector2 _direction);

  UnitBase& m_owner;

 private:
  bool UseSkill(int32_t _id);
  SkillRangeTargetInfo m_searchRange;
  int32_t m_runningSkillID = 0;
};

class UnitMind_Hero : public UnitMind {  // of the player: obeys the stick, and uses skills by itself when allowed to
  using UnitMind::UnitMind;
  void Decide() override;
};

class UnitMind_Opponent : public UnitMind {  // a hero in a duel
 public:
  UnitMind_Opponent(UnitBase& _owner, Action<> _changeStyle);

 private:
  void Decide() override;
  bool ChangeStyle();
  const Action<> m_changeStyle;
  float m_styleCooltime;
  float m_lastPlayTime = 0;
};

class UnitMind_Companion : public UnitMind {  // stays near its leader
  using UnitMind::UnitMind;
  void Decide() override;
};

class UnitMind_Monster : public UnitMind {  // wanders about until it meets somebody
 public:
  UnitMind_Monster(UnitBase& _owner, float _patrolRange, Vector2 _patrolSeconds);

 private:
  void Decide() override;
  bool Patrol();
  const float m_patrolRange;
  const Vector2 m_patrolSeconds;  // it rests between walks, from x to y
  float m_restsUntil = 0;         // seconds since it came
  struct Walk {
    Vector2 goal, before;
    float distance = 0, gone = 0;
  };
  std::optional<Walk> m_walk;
};
