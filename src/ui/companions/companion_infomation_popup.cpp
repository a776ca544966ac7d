#include "ui/companions/companion_infomation_popup.hpp"

#include "core/helper_sound.hpp"
#include "growth/companion_data_manager.hpp"
#include "growth/player_growth.hpp"
#include "ui/companions/companion_gift_popup.hpp"
#include "ui/companions/illust_viewer_popup.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, CompanionInfomationPopup);

void CompanionInfomationPopup::OnEnter() {
  Listen(CompanionDataManager::OnChangeCompanionDataEvent, &CompanionInfomationPopup::OnChange);
  m_informationParent->Reset();
}

void CompanionInfomationPopup::OnLeave() { PlayerGrowth::Instance().Flush(); }

void CompanionInfomationPopup::Initialize(int32_t _id, const std::vector<CompanionUserData>& _list, Action<> _onExit) {
  m_list = _list;
  m_onExit = std::move(_onExit);
  Show(_id);
}

void CompanionInfomationPopup::Show(int32_t _id) {
  m_companion = CompanionUserData(_id);
  m_hasJoined = m_companion.Use();
  m_useSD = false;
  m_viewParent->Initialize(m_companion, m_useSD);
  m_informationParent->Initialize(m_companion);
  m_buttonGrid->SetActive(m_hasJoined);
}

void CompanionInfomationPopup::OnChange() {
  if (m_companion.Use() != m_hasJoined) Show(m_companion.ID());
}

void CompanionInfomationPopup::OnExit() {
  GuiBase::OnExit();
  m_onExit();
}

void CompanionInfomationPopup::OnClick_Arrow(bool _isLeft) {
  Helper_Sound::Play_ButtonTapSFX();
  const auto shown = std::ranges::find(m_list, m_companion);
  if (shown == m_list.end()) return;
  const size_t count = m_list.size(), index = static_cast<size_t>(shown - m_list.begin());
  Show(m_list[(index + (_isLeft ? count - 1 : 1)) % count].ID());
}

void CompanionInfomationPopup::OnClick_SD() {
  Helper_Sound::Play_BtnSFX();
  m_useSD = !m_useSD;
  m_viewParent->Initialize(m_companion, m_useSD);
}

void CompanionInfomationPopup::OnClick_Viewer() {
  Helper_Sound::Play_BtnSFX();
  IllustViewerPopup::FadeIn(m_companion.CharacterTable()->IllustSkeletonName);
}

void CompanionInfomationPopup::OnClick_Preset() {
  Helper_Sound::Play_BtnSFX();
  Screens::Get().Open("PresetManagePopup", GuiLayer::Layer3, {1});
}

void CompanionInfomationPopup::OnClick_Gift() {
  Helper_Sound::Play_BtnSFX();
  GuiManager::Instance().Show<CompanionGiftPopup>(GuiLayer::Layer3)->Initialize(m_companion);
}
