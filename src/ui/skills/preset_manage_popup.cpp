#include "ui/skills/preset_manage_popup.hpp"

REGISTER(Component, PresetCategoryButtonBase);
REGISTER(Component, PresetCategoryButtonMenuBase);
REGISTER(Component, PresetManagePopup);

void PresetManagePopup::Initialize(ContentsType _contents) {
  m_contents = _contents;
  m_categoryButtonMenu->InitializeTab(PresetCategoryType::Skill);
  m_contentScroll->Initialize(_contents, {this, &PresetManagePopup::OnContents});
  m_viewSkill->Initialize(_contents);
}

void PresetManagePopup::Leave(Action<> _next) {
  if (SkillDataManager::Instance().IsApplyCheckAll(m_contents)) return _next();
  const auto Yes = [this, _next] {
    m_viewSkill->Save();
    _next();
  };
  const auto No = [this, _next] {
    SkillDataManager::Instance().ReleasePresetDataAll(m_contents);
    _next();
  };
  PresetView_Skill::AskToSave({this, Yes}, {this, No});
}

void PresetManagePopup::OnContents(ContentsType _contents) {
  Leave({this, [this, _contents] { Initialize(_contents); }});
}
void PresetManagePopup::OnExit() {
  Leave({this, [this] { GuiBase::OnExit(); }});
}
