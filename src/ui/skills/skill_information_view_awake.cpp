#include "ui/skills/skill_information_view_awake.hpp"

#include "core/helper_sound.hpp"
#include "ui/common/payable.hpp"
#include "ui/skills/skill_description.hpp"
#include "ui/skills/skill_inventory_slot.hpp"

REGISTER_ITEM(SkillAwakeEffectEntity);
REGISTER(Component, SkillInformationViewAwake);

void SkillAwakeEffectEntity::Initialize(int32_t _skillID, int32_t _awaken) {
  m_disableImage->SetActive(SkillUserData(_skillID).Awaken() < _awaken);
  m_awakenText->SetCustomText("x" + std::to_string(_awaken));
  m_effectText->SetLocaleKey("ui_skill_popup_awaken_desciption", SkillDescription::AwakenArguments(_awaken));
}

void SkillInformationViewAwake::OnEnabled() { Listen(m_scrollContent->eventItemUpdate, &SkillInformationViewAwake::OnItem); }

void SkillInformationViewAwake::Initialize(int32_t _skillID) {
  m_skillID = _skillID;
  const SkillUserData skill(_skillID);
  const TableData_Skillbase& row = *skill.SkillBase();
  m_scrollContent->TryListUpdate(row.AwakenMaxLevel);

  const int32_t awaken = skill.Awaken();
  for (const auto& [slot, stars] : {std::pair(m_beforeSlot, awaken), std::pair(m_afterSlot, awaken + 1)}) {
    slot->Release();
    slot->ShowRow(row);
    slot->SetLevelText(skill.Level());
    slot->SetGradeStar(stars);
  }
  const bool isTop = skill.IsMaxAwaken();
  m_afterSlot->GetNode().SetActive(!isTop);
  m_arrowImage->SetActive(!isTop);
  m_maxObject->SetActive(isTop);
  m_awakeBtn->SetActive(!isTop && skill.Use());
  m_buttonSkillIcon->SetAtlas(AtlasType::UIICON, row.Icon);
  const int32_t needed = TableManager::Skill::GetSkillAwaken(awaken)->SkillAwakenNeedGoods;
  m_buttonPriceText->SetCustomText(std::to_string(skill.Amount()) + " / " + std::to_string(needed));
  ShowPayable(*m_awakeBtn, *m_buttonPriceText, skill.Amount() >= needed);
  m_guideEvent->SetEmphasisType(_skillID == GuidedSkill ? QuestEmphasisType::SkillAwakeButton_OneHandMeele_3 : QuestEmphasisType::None);
  m_reddot->Set(skill);
}

void SkillInformationViewAwake::OnClick_Awake() {
  Helper_Sound::Play_AwakeSFX();
  SkillDataManager::Instance().Send_UpgradeSkillAwaken(m_skillID, {});
}
