#include "ui/presets/preset_manage_popup.hpp"

#include "net/services/analytics_log_manager.hpp"

REGISTER(Component, PresetCategoryButtonBase);
REGISTER(Component, PresetCategoryButtonMenuBase);
REGISTER(Component, PresetManagePopup);

void PresetManagePopup::Initialize(PresetCategoryType _category, ContentsType _contents) {
  m_category = _category;
  m_contents = _contents;
  ShowPlace();
  const bool isSkill = _category == PresetCategoryType::Skill;
  m_viewSkill->GetNode().SetActive(isSkill);
  m_viewCompanion->GetNode().SetActive(!isSkill);
  if (isSkill) m_viewSkill->Initialize(_contents);
  else m_viewCompanion->Initialize(_contents);
}

void PresetManagePopup::ShowPlace() {
  m_categoryButtonMenu->InitializeTab(m_category);
  m_contentScroll->Initialize(m_contents, {this, &PresetManagePopup::OnContents});
}

void PresetManagePopup::Initialize_Linked(const List<int32_t>& _numbers) {
  const auto number = [&](size_t _place) { return _place < _numbers.size() ? _numbers[_place] : 0; };
  ContentsType battle = ContentsType::Stage;
  for (const TableData_Contenttype& row : TableManager::Contents::GetContentsListToEnablePreset())
    if (row.ContentsType == ContentsType(number(1))) battle = row.ContentsType;
  Initialize(number(0) == 1 ? PresetCategoryType::Companion : PresetCategoryType::Skill, battle);
  if (_numbers.size() > 2) SetPresetIndex(number(2));
  if (number(3) == static_cast<int32_t>(StyleType::Magician)) m_viewSkill->ShowStyle(StyleType::Magician);
}

bool PresetManagePopup::HasChanges() const {
  return m_category == PresetCategoryType::Skill ? m_viewSkill->HasChanges()
                                                 : CompanionDataManager::Instance().IsChangePresetCheck(m_contents);
}
void PresetManagePopup::Save() {
  AnalyticsLogManager::Instance().F_Use_Preset();
  if (m_category == PresetCategoryType::Skill) m_viewSkill->Save();
  else CompanionDataManager::Instance().Send_CompanionPreset(m_contents, {});
}
void PresetManagePopup::DropChanges() {
  SkillDataManager::Instance().ReleasePresetDataAll(m_contents);
  CompanionDataManager::Instance().ResetPreset(m_contents);
}

void PresetManagePopup::Leave(Action<> _next) {
  if (!HasChanges()) return _next();
  const auto Yes = [this, _next] {
    Save();
    _next();
  };
  const auto No = [this, _next] {
    DropChanges();
    _next();
  };
  PresetView_Skill::AskToSave({this, Yes}, {this, No}, {this, &PresetManagePopup::ShowPlace});
}

void PresetManagePopup::OnCategory(PresetCategoryType _category) {
  Leave({this, [this, _category] { Initialize(_category, m_contents); }});
}
void PresetManagePopup::OnContents(ContentsType _contents) {
  Leave({this, [this, _contents] { Initialize(m_category, _contents); }});
}
void PresetManagePopup::OnExit() {
  Leave({this, [this] { GuiBase::OnExit(); }});
}
void PresetManagePopup::OnLeave() { DropChanges(); }
