#pragma once
#include "battle/abilities/skill_detail_base.hpp"

// What a skill, a passive, a projectile or a ground effect does: its details, each made once and started as often as needed.
class SkillDetailTrigger {
 public:
  SkillDetailTrigger(BattleObjectBase& _owner, const SkillInfo& _info, const SkillAim* _aim = nullptr);
  ~SkillDetailTrigger();
  void AddSkillDetail(int32_t _id);  // nothing for 0 and for what nobody knows
  template <size_t count>
  void AddSkillDetail(const Numbered<count>& _ids) {
    for (const int32_t id : _ids) AddSkillDetail(id);
  }

  // It tells whom the whole looks for.
  SkillDetailBase* SkillDetailFirst() const { return m_details.empty() ? nullptr : m_details.front().get(); }
  void StartSkillDetail(int32_t _id);  // or what a buff has put in its place
  void StartSkillDetailsAll();

  const SkillInfo& Info() const { return m_info; }
  void SetSkillLevel(int32_t _level);

 private:
  std::unique_ptr<SkillDetailBase> NewDetail(int32_t _id);

  BattleObjectBase& m_owner;
  SkillInfo m_info;
  const SkillAim* const m_aim;
  std::vector<std::unique_ptr<SkillDetailBase>> m_details, m_replacements;
};
