#include "ui/skills/skill_inventory_slot.hpp"

#include "engine/ui/scroll_content.hpp"
#include "progress/quest_data_manager.hpp"

REGISTER_ITEM(SkillInventorySlot);

namespace {
// The guide asks for one skill of the blade, then for any of the staff. Raised is what the player fights with.
QuestEmphasisType EmphasisOf(int32_t _id, const SkillInventorySlot::State& _state) {
  const bool isRaise = QuestDataManager::Instance().CurrentGuide().CurrentStepType() == ConditionType::SkillLevelUpAnyone;
  if (isRaise ? _state.isEquipped : _id == GuidedSkill) return QuestEmphasisType::SkillInventorySlot_OneHandMeele_3;
  const bool fits = _state.isChoice && TableManager::Skill::GetSkillStyleType(_id) == StyleType::Magician && SkillUserData(_id).Use();
  return fits ? QuestEmphasisType::SkillEquipButton_Magician : QuestEmphasisType::None;
}
}

std::vector<int32_t> SkillInventorySlot::SkillsOf(StyleType _style) {
  std::vector<int32_t> skills;
  for (const TableData_Skillbase& row : TableManager::Skill::GetSkillBaseListWithStyleType_Active(_style)) skills.push_back(row.ID);
  std::ranges::sort(skills, {}, [](int32_t _id) {
    return std::tuple(!SkillUserData(_id).Use(), TableManager::Skill::FindSkillBaseWithID(_id)->Grade, _id);
  });
  return skills;
}

void SkillInventorySlot::OnEnabled() { Listen(SkillDataManager::OnChangeSkillInformation, &SkillInventorySlot::OnChange); }

void SkillInventorySlot::Initialize(int32_t _id, bool _showsBadge, State _state, Action<int32_t> _onClick) {
  if (m_id != _id) ReadNewMark();  // the one shown here until now has been scrolled away
  m_id = _id;
  m_onClick = std::move(_onClick);
  m_reddot->GetNode().SetActive(_showsBadge);
  m_guideEvent->SetEmphasisType(EmphasisOf(_id, _state));
  m_slotBase->Release();
  Show();
  m_slotBase->SetActiveSelected(_state.isSelected);
  m_equipped->SetActive(_state.isEquipped);
}

void SkillInventorySlot::Show() {
  const SkillUserData skill(m_id);
  m_slotBase->ShowRow(*skill.SkillBase());
  m_slotBase->SetSlider(skill.Amount(), TableManager::Skill::GetSkillAwaken(skill.Awaken())->SkillAwakenNeedGoods);
  m_slotBase->SetGradeStar(skill.Awaken());
  m_slotBase->SetLevelText(skill.TotalSkillLevel());
  m_slotBase->SetActiveLock(!skill.Use());
  m_reddot->Set(skill);
  m_newMark->SetActive(skill.Mark().IsShown());
}

void SkillInventorySlot::OnChange(int32_t _id) {
  if (_id == m_id) Show();
}

void SkillInventorySlot::ReadNewMark() {
  if (m_id == 0 || !SkillUserData(m_id).Mark().IsShown()) return;
  SkillUserData(m_id).Mark().See();
  m_newMark->SetActive(false);
}

void SkillInventorySlot::OnClick() {
  ReadNewMark();
  m_onClick(m_id);
}
