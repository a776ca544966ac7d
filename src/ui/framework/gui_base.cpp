#include "ui/framework/gui_base.hpp"

#include "core/screens.hpp"
#include "ui/framework/button_timer.hpp"

void GuiBase::SetParameter(const std::string& _typeName, const List<std::string>& _params) {
  m_typeName = _typeName;
  m_params = _params;
}

void GuiBase::Finish() {
  Guard(*this, "OnFinish", [this] { OnFinish(); });
  m_isFinished = true;
}

// Without another one, that which would press itself.
void GuiBase::OnConfirm() {
  for (const Ref<ButtonTimer>& timer : GetNode().GetInChildren<ButtonTimer>()) timer->Press();
}

void GuiBase::OnExit() { Screens::Get().Close(m_typeName); }

void GuiBase::OnEnabled() {
  m_isFinished = false;
  Guard(*this, "OnEnter", [this] { OnEnter(); });
  PlayOpenSound();
}

void GuiBase::OnStarted() {
  m_isFinished = false;
  OnStart();
}

void GuiBase::OnDisabled() {
  Guard(*this, "OnLeave", [this] { OnLeave(); });
  m_params = {};
  if (m_closeSoundOpenSame) PlayOpenSound();
  else if (m_openPopupSound != ButtonSound::Mute) Play(ButtonSound::sfx_ui_popup_close);
}

void GuiBase::PlayOpenSound() const { Play(m_openPopupSound == ButtonSound::None ? ButtonSound::sfx_ui_popup_open : m_openPopupSound); }
