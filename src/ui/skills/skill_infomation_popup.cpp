#include "ui/skills/skill_infomation_popup.hpp"

#include "balance/index/companions.hpp"
#include "growth/skill_data_manager.hpp"
#include "ui/skills/skill_description.hpp"

REGISTER(Component, SkillInfomationPopup);

void SkillInfomationPopup::Initialize(int32_t _skillID, int32_t _level, int32_t _bonus, int32_t _awaken) {
  m_slotBase->InitializeTable(_skillID);
  m_slotBase->SetLevelText(_level + _bonus);
  m_slotBase->SetGradeStar(_awaken);
  m_levelParent->SetActive(_level > 0);
  m_nameText->SetLocaleKey(TableManager::Skill::FindSkillBaseWithID(_skillID)->Name);
  m_levelText->SetCustomText(SkillDescription::Level(_level));
  m_bonusText->SetCustomText(SkillDescription::Bonus(_bonus));
  m_maxLevelText->SetCustomText(std::to_string(TableManager::Skill::GetSkillAwaken(_awaken)->MaxLevel));
  m_effectText->SetCustomText(SkillDescription::Effect(_skillID));
}

void SkillInfomationPopup::Initialize_Player(int32_t _skillID) {
  const SkillUserData skill(_skillID);
  Initialize(_skillID, skill.Level(), skill.BonusSkillLevel(), skill.Awaken());
}

void SkillInfomationPopup::Initialize_Companion(int32_t _skillID, int32_t _level) {
  Initialize(_skillID, _level, 0, TableManager::Skill::GetParseSkillGrowSettingInt(SkillGrowSettingType::CompanionSkillAwakenDefault));
  m_slotBase->SetGradeStar(0);
}

void SkillInfomationPopup::Initialize_CompanionMax(const TableData_Playercharacter& _table, CompanionSkillType _type) {
  using namespace TableManager;
  const int32_t awaken = Companion::GetSettingValueInt(CompanionSettingType::CompanionMaxAwaken);
  const int32_t* level = Companion::GetCompanionSkillMaxLevels(awaken, 0).Find(_type);
  const int32_t skillID = Companion::GetCharacterSkillIndex(_table, _type);
  Initialize(skillID, level ? *level : 0, 0, Skill::GetParseSkillGrowSettingInt(SkillGrowSettingType::SkillMaxAwaken));
  m_slotBase->SetGradeStar(0);
  m_effectText->SetCustomText(SkillDescription::Effect(skillID, {std::to_string(awaken)}));
}
