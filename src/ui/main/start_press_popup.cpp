#include "ui/main/start_press_popup.hpp"

#include "core/helper_sound.hpp"

REGISTER(Component, StartPressPopup);

void StartPressPopup::Initialize(const Share::Define::ResAccountShow_Normal& _data, Action<int32_t> _onTouch) {
  m_selectParent->OnExit();
  m_onTouchCallback = std::move(_onTouch);
  m_protocolData = _data;
  OnClickCallback(_data.lastarea);
}

void StartPressPopup::OnClickCallback(int32_t _area) {
  m_selectArea = _area;
  m_serverName->SetLocaleKey(AreaNameKey(_area));
}

void StartPressPopup::OnClick_ServerSelect() {
  m_selectParent->Initialize(m_protocolData.areas, Action<int32_t>(this, &StartPressPopup::OnClickCallback));
}

void StartPressPopup::OnClick_Start() {
  Helper_Sound::Play_GameEntrySFX();
  OnExit();
}

void StartPressPopup::OnConfirm() {
  if (!m_selectParent->GetNode().IsActive()) OnClick_Start();
}

void StartPressPopup::OnExit() {
  if (m_selectParent->GetNode().IsActive()) return m_selectParent->OnExit();
  GuiBase::OnExit();
  m_onTouchCallback(m_selectArea);
}
