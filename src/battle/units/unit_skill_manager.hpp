#pragma once
#include "battle/abilities/passive_base.hpp"
#include "battle/units/unit_skill_base.hpp"

struct SkillInputData;

// The skills and passives of a unit. A skill is made once and keeps its cooldown when styles and presets change.
class UnitSkillManager {
 public:
  explicit UnitSkillManager(UnitBase& _owner) : m_owner(_owner) {}
  virtual ~UnitSkillManager() = default;

  void AddSkill(int32_t _skillBaseID, SkillSlot _slot, int32_t _level);  // passives go where they belong
  void RemoveSkill(int32_t _skillBaseID);
  void AddPassive(int32_t _passiveID, int32_t _level);
  void RemovePassive(int32_t _passiveID);
  void RemovePassiveAll();
  void ClearDefaultSkillList() { m_defaultSkills.clear(); }
  void ClearAllSkillSlots();

  UnitSkillBase* GetSkillWithSkillBaseID(int32_t _id) const;  // null if there is none
  UnitSkillBase* GetSkillWithSkillSlot(SkillSlot _slot) const;
  const std::vector<UnitSkillBase*>& GetCurrentSkillList() const;  // what it uses apart from basic attacks
  const std::vector<UnitSkillBase*>& DefaultSkillList() const { return m_defaultSkills; }
  UnitSkillBase* CurrentSkill() const { return m_current; }  // the last one that was started
  bool IsStartSkill(bool _ignoreDefaultSkill) const;

  virtual bool CheckSkillEnableWithSkillBaseID(int32_t _id);
  bool StartSkill(UnitSkillBase& _skill, bool _autoStart);  // false if it has started already
  virtual void EndSkill(UnitSkillBase& _skill);
  void SetSkillDisable(SkillType _type, bool _isDisabled);  // as often as it was disabled, it must be allowed again

  void UpdateSkillCooltime();                                // each battle frame
  virtual void Update();                                     // each step of the unit's own time
  void SetAllSkillsCooltimeForPresetChange(float _seconds);  // at least so much

  // A skill button is pressed, the finger moves, or lets go. Gives the skill that this has started, or null.
  const UnitSkillBase* UpdateSkillInput(SkillSlot _slot, const SkillInputData& _input);
  void ExitCurrentInput();
  bool IsInput() const { return m_inputSkill != nullptr; }

 protected:
  UnitBase& m_owner;

 private:
  std::vector<std::unique_ptr<UnitSkillBase>> m_skills, m_removed;  // a skill may be removed while it ends
  std::map<SkillSlot, UnitSkillBase*> m_slots;
  std::vector<UnitSkillBase*> m_activeSkills, m_defaultSkills, m_slotSkills;
  std::vector<std::unique_ptr<PassiveBase>> m_passives;
  std::vector<SkillType> m_disabled;
  UnitSkillBase* m_current = nullptr;

  UnitSkillBase* m_inputSkill = nullptr;  // whose button is held
};
