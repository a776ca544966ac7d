#include "ui/skills/skill_information_parent.hpp"

#include "ui/skills/skill_description.hpp"

REGISTER(Component, SkillInfoCategoryButtonBase);
REGISTER(Component, SkillInfoCategoryButtonMenuBase);
REGISTER(Component, SkillInformationViewEffect);
REGISTER(Component, SkillInformationParent);

void SkillInformationViewEffect::Initialize(int32_t _skillID) {
  const int32_t awaken = SkillUserData(_skillID).Awaken();
  for (size_t i = 0; i < m_gradeStar.size(); i++) m_gradeStar[i]->SetActive(static_cast<int32_t>(i) < awaken);
  m_holdStatusText->SetCustomText(SkillDescription::Owned(_skillID));
  m_skillEffectText->SetCustomText(SkillDescription::Effect(_skillID));
  if (awaken == 0) m_awakenEffectText->SetLocaleKey("ui_skill_none_effect_description");
  else m_awakenEffectText->SetLocaleKey("ui_skill_popup_awaken_desciption", SkillDescription::AwakenArguments(awaken));
}

void SkillInformationParent::OnEnabled() {
  Super::OnEnabled();
  Listen(ButtonBase<SkillInformationCategoryType>::OnClickEvent, &SkillInformationParent::OnTab);
  Listen(SkillDataManager::OnChangeSkillInformation, &SkillInformationParent::OnChange);
}

void SkillInformationParent::Initialize(SkillInformationCategoryType _category, int32_t _skillID, Action<> _onExit) {
  m_category = _category;
  m_skillID = _skillID;
  m_onExit = std::move(_onExit);
  GetNode().SetActive(true);
  m_nameText->SetLocaleKey(SkillUserData(_skillID).SkillBase()->Name);
  m_buttonMenu->InitializeTab(_category);
  m_viewEffect->GetNode().SetActive(_category == SkillInformationCategoryType::Effect);
  m_viewAwake->GetNode().SetActive(_category == SkillInformationCategoryType::Awake);
  m_scrollRect->ScrollTo({});
  Refresh();
}

void SkillInformationParent::ShowState() {
  if (m_skillID != 0) m_viewUpper->Initialize(m_skillID);
}

void SkillInformationParent::Refresh() {
  m_viewUpper->Initialize(m_skillID);
  if (m_category == SkillInformationCategoryType::Effect) m_viewEffect->Initialize(m_skillID);
  else m_viewAwake->Initialize(m_skillID);
  m_reddotAwaken->Set(SkillUserData(m_skillID));
}

void SkillInformationParent::Exit() {
  GetNode().SetActive(false);
  m_onExit();
}
