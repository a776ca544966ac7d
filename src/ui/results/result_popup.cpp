#include "ui/results/result_popup.hpp"

#include "core/helper_sound.hpp"
#include "core/hud.hpp"

void FightEndPopup::Leave(const Action<>& _way) {
  if (std::exchange(m_isLeaving, true)) return;
  Hud::Get().LeaveFight({this, [this, _way] {
                           GuiBase::OnExit();  // first: the next fight may end in this box again
                           _way();
                         }});
}

void ResultPopup::ShowButtons(const MissionResult& _result) {
  m_onConfirm = _result.onConfirm;
  m_onCancel = _result.onCancel;
  m_yellowButton->SetContext(_result.confirm);
  m_blueButton->SetContext(_result.cancel);
  m_yellowButton->SetInteractable(_result.canConfirm);
  m_yellowButton->SetContextColor(_result.canConfirm ? "#73401F" : "#404040");
  CountDown(_result.confirmTimer);
}

void ResultPopup::CountDown(bool _isConfirm) {
  const bool goesOn = _isConfirm && m_yellowButton->IsInteractable();
  (goesOn ? m_blueTimer : m_yellowTimer)->GetNode().SetActive(false);
  (goesOn ? m_yellowTimer : m_blueTimer)->SetTimer();
}

void ResultPopup::PlayClick() { Helper_Sound::Play_BtnSFX(); }

void ResultPopup::OnClick(bool _isConfirm) { Choose(_isConfirm ? m_onConfirm : m_onCancel); }

void ResultPopup::Choose(const Action<>& _way) {
  if (!IsLeaving()) PlayClick();
  Leave(_way);
}
