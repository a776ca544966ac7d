/*
 * Builds details from their table rows and starts them by id. Those added up front lie in
 * m_details; one that a buff puts in another's place is made at its first start and kept in
 * m_replacements. All of them refer to the trigger's own skill info, so a new level reaches them
 * through it.
 */
#include "battle/abilities/skill_detail_trigger.hpp"

#include "balance/index/skills.hpp"
#include "battle/objects/battle_base.hpp"

SkillDetailTrigger::SkillDetailTrigger(BattleObjectBase& _owner, const SkillInfo& _info, const SkillAim* _aim)
    : m_owner(_owner), m_info(_info), m_aim(_aim) {}
SkillDetailTrigger::~SkillDetailTrigger() = default;

std::unique_ptr<SkillDetailBase> SkillDetailTrigger::NewDetail(int32_t _id) {
  const auto row = TableManager::Skill::FindSkillDetailWithID(_id);
  if (!row) return nullptr;
  std::unique_ptr<SkillDetailBase> detail = Registry<SkillDetailBase>::Make("SkillDetail_" + row->Sentence);
  if (detail) detail->Initialize(m_owner, m_info, m_aim, *row);
  else m_owner.GetBattle().NameFault("skill detail " + std::to_string(_id) + ": there is no sentence " + row->Sentence);
  return detail;
}

void SkillDetailTrigger::AddSkillDetail(int32_t _id) {
  if (std::unique_ptr<SkillDetailBase> detail = NewDetail(_id)) m_details.push_back(std::move(detail));
}

// The owner may exchange the id. An unchanged id that isn't found was already tried by
// AddSkillDetail, so it isn't built again.
void SkillDetailTrigger::StartSkillDetail(int32_t _id) {
  const int32_t id = m_owner.GetChangedSkillDetailID(_id);
  for (const auto* details : {&m_details, &m_replacements})
    for (const auto& detail : *details)
      if (detail->Row().ID == id) return detail->StartSkillDetail();
  if (id == _id || !id) return;  // the log has named it when it was to be added
  if (std::unique_ptr<SkillDetailBase> detail = NewDetail(id)) m_replacements.emplace_back(std::move(detail))->StartSkillDetail();
}

void SkillDetailTrigger::StartSkillDetailsAll() {
  // Goes through the id instead of the detail itself, so that an exchange by a buff takes effect
  // here too.
  for (size_t i = 0; i < m_details.size(); i++) StartSkillDetail(m_details[i]->Row().ID);
}

void SkillDetailTrigger::SetSkillLevel(int32_t _level) {
  // The new level must be stored before the details renew their power, because they read it from
  // m_info. The same level again changes nothing.
  if (std::exchange(m_info.skillLevel, _level) == _level) return;
  for (const auto* details : {&m_details, &m_replacements})
    for (const auto& detail : *details) detail->RenewEffectPower();
}
