#include "battle/units/unit_skill_manager.hpp"

#include "balance/index/skills.hpp"
#include "battle/basics/skill_input_data.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_log.hpp"
#include "battle/units/unit_base.hpp"

namespace {
auto FindRow(auto& _list, int32_t _id) {
  return std::ranges::find_if(_list, [_id](const auto& _item) { return _item->Row.ID == _id; });
}
}

void UnitSkillManager::AddSkill(int32_t _skillBaseID, SkillSlot _slot, int32_t _level) {
  const auto row = TableManager::Skill::FindSkillBaseWithID(_skillBaseID);
  if (!row) return;
  if (row->SkillType == SkillType::PassiveSkill) return AddPassive(_skillBaseID, _level);

  UnitSkillBase* skill = GetSkillWithSkillBaseID(_skillBaseID);
  if (skill) skill->SetSkillLevel(_level);
  else skill = m_skills.emplace_back(std::make_unique<UnitSkillBase>(m_owner, *row, _level)).get();
  skill->IsDisable = std::ranges::count(m_disabled, row->SkillType) > 0;

  if (skill->IsDefaultSkill()) m_defaultSkills.push_back(skill);
  else if (!std::ranges::count(m_activeSkills, skill)) m_activeSkills.push_back(skill);
  if (_slot == SkillSlot::NONE) return;
  m_slots[_slot] = skill;
  m_slotSkills.clear();
  for (const auto& [slot, inSlot] : m_slots) m_slotSkills.push_back(inSlot);
}

void UnitSkillManager::RemoveSkill(int32_t _skillBaseID) {
  const auto place = FindRow(m_skills, _skillBaseID);
  if (place == m_skills.end()) return;
  std::erase(m_defaultSkills, place->get());
  std::erase(m_activeSkills, place->get());
  m_removed.push_back(std::move(*place));
  m_skills.erase(place);
}

void UnitSkillManager::AddPassive(int32_t _passiveID, int32_t _level) {
  const auto place = FindRow(m_passives, _passiveID);
  if (place != m_passives.end()) return (*place)->SetSkillLevel(_level);
  if (const auto row = TableManager::Skill::FindSkillBaseWithID(_passiveID))
    m_passives.push_back(std::make_unique<PassiveBase>(m_owner, *row, _level));
}

void UnitSkillManager::RemovePassive(int32_t _passiveID) {
  const auto place = FindRow(m_passives, _passiveID);
  if (place == m_passives.end()) return;
  (*place)->RemoveInit();
  m_owner.GetBattle().Bury(std::move(*place));
  m_passives.erase(place);
}

void UnitSkillManager::RemovePassiveAll() {
  while (!m_passives.empty()) RemovePassive(m_passives.back()->Row.ID);
}

void UnitSkillManager::ClearAllSkillSlots() {
  m_slots.clear();
  m_slotSkills.clear();
}

UnitSkillBase* UnitSkillManager::GetSkillWithSkillBaseID(int32_t _id) const {
  const auto place = FindRow(m_skills, _id);
  return place == m_skills.end() ? nullptr : place->get();
}
UnitSkillBase* UnitSkillManager::GetSkillWithSkillSlot(SkillSlot _slot) const {
  const auto place = m_slots.find(_slot);
  return place == m_slots.end() ? nullptr : place->second;
}
const std::vector<UnitSkillBase*>& UnitSkillManager::GetCurrentSkillList() const {
  return m_owner.IsPlayerCharacter() ? m_slotSkills : m_activeSkills;
}

bool UnitSkillManager::IsStartSkill(bool _ignoreDefaultSkill) const {
  return m_current && m_current->IsSkillStart() && !(_ignoreDefaultSkill && m_current->IsDefaultSkill());
}
bool UnitSkillManager::CheckSkillEnableWithSkillBaseID(int32_t _id) {
  UnitSkillBase* skill = GetSkillWithSkillBaseID(_id);
  return skill && skill->CheckSkillEnable(true);
}

bool UnitSkillManager::StartSkill(UnitSkillBase& _skill, bool _autoStart) {
  if (_skill.IsSkillStart()) return false;
  m_current = &_skill;
  _skill.isAutoStart = _autoStart;
  if (BattleLog* log = m_owner.GetBattle().log) log->AddUse(m_owner, _skill.ID(), _skill.Row.SkillType);
  _skill.StartState();
  return true;
}

// Whatever a unit does, its basic attacks wait anew.
void UnitSkillManager::EndSkill(UnitSkillBase& /*skill*/) {
  for (UnitSkillBase* skill : m_defaultSkills) skill->SetCurrentCooltime(skill->CooltimeMax());
}

void UnitSkillManager::SetSkillDisable(SkillType _type, bool _isDisabled) {
  const auto entry = std::ranges::find(m_disabled, _type);
  if (_isDisabled) m_disabled.push_back(_type);
  else if (entry != m_disabled.end()) m_disabled.erase(entry);
  for (const auto& skill : m_skills) skill->IsDisable = std::ranges::count(m_disabled, skill->Row.SkillType) > 0;
}

void UnitSkillManager::UpdateSkillCooltime() {
  const float seconds = ConstantsBattle::DeltaTime * (1 + m_owner.TotalStat().CoolTime);
  for (const auto& skill : m_skills) skill->SetCurrentCooltime(skill->CurrentCooltime() - seconds);
}

void UnitSkillManager::Update() {
  if (m_inputSkill && m_inputSkill->CurrentCooltime() > 0) ExitCurrentInput();
  else if (m_inputSkill && m_inputSkill->IsInputDisable()) m_inputSkill->ExitInput();  // the button is still held, and may start it later
  else if (m_inputSkill) m_inputSkill->UpdateAim();
  if (m_owner.SpawnAfterTime <= ConstantsBattle::DeltaTime) return;  // in its first frame nobody can be met
  for (size_t i = 0; i < m_passives.size(); i++) m_passives[i]->UpdatePassive();
}

void UnitSkillManager::SetAllSkillsCooltimeForPresetChange(float _seconds) {
  for (UnitSkillBase* skill : m_activeSkills) skill->SetCurrentCooltime(std::max(skill->CurrentCooltime(), _seconds));
}

const UnitSkillBase* UnitSkillManager::UpdateSkillInput(SkillSlot _slot, const SkillInputData& _input) {
  UnitSkillBase* skill = GetSkillWithSkillSlot(_slot);
  if (_input.inputState == SkillInputState::PRESS_DOWN) {
    ExitCurrentInput();
    if (!skill || skill->CurrentCooltime() > 0 || IsStartSkill(true) || m_owner.IsDeath()) return nullptr;
    m_inputSkill = skill;
    skill->UpdateSkillInputPressDown();
  } else if (skill && skill == m_inputSkill) {
    if (IsStartSkill(true)) {
      ExitCurrentInput();
    } else if (_input.inputState == SkillInputState::DRAG) {
      skill->UpdateSkillInputDrag(_input.dragOffset);
    } else {
      m_inputSkill = nullptr;
      skill->UpdateSkillInputPressUp(_input.isEnter);
      if (IsStartSkill(true)) return skill;
    }
  }
  return nullptr;
}

void UnitSkillManager::ExitCurrentInput() {
  if (UnitSkillBase* skill = std::exchange(m_inputSkill, nullptr)) skill->ExitInput();
}
