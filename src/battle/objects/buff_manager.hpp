#pragma once
#include "battle/basics/skill_info.hpp"

#include <memory>
#include <vector>

class BattleObjectBase;
class BuffContainer;

// The buffs on one battle object. They run in world time.
class BuffManager {
 public:
  static constexpr float Forever = 0;        // durations that are no time
  static constexpr float WhileInState = -1;  // ends when the unit does something else

  explicit BuffManager(BattleObjectBase& _owner);
  ~BuffManager();

  void AddBuff(BattleObjectBase* _caster, int32_t _buffID, float _duration, const SkillInfo& _skill);
  void Update();
  void RemoveBuffForce(DurationEffectType _type);  // all of a kind
  void RemoveAll();

  // One for each kind that the object ever had, in the order in which they came; some may be empty.
  const std::vector<std::unique_ptr<BuffContainer>>& Containers() const { return m_containers; }

 private:
  bool IsRefused(DurationEffectType _type) const;
  BattleObjectBase& m_owner;
  std::vector<std::unique_ptr<BuffContainer>> m_containers;
};
