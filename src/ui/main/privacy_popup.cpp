#include "ui/main/privacy_popup.hpp"

#include "core/data_storage.hpp"
#include "core/screens.hpp"
#include "engine/assets/date_text.hpp"
#include "engine/assets/localize_manager.hpp"
#include "engine/device/system_language.hpp"
#include "net/gate_manager.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/desktop.hpp"

REGISTER(Component, PrivacyPopup);

void PrivacyPopup::OnEnter() {
  Listen(m_termsToggle->ChangeEvent, &PrivacyPopup::OnTerms);
  Listen(m_pushToggle->ChangeEvent, &PrivacyPopup::OnPush);
  AnalyticsLogManager::Instance().F_Terms_Agree();
}

void PrivacyPopup::Initialize(Answer _onConfirm) {
  m_onCallback = std::move(_onConfirm);
  m_pushToggle->SetActive(SystemLanguage() == LanguageCode::KR);
  m_termsPage->SetActive(!GateManager::Instance().GetTermsURL().empty());
  m_privacyPage->SetActive(!GateManager::Instance().GetPrivacyURL().empty());
  OnTerms(m_termsToggle->IsOn());
}

void PrivacyPopup::OnPush(bool _isOn) {
  const char* key = _isOn ? "ui_common_s_push_toast_night_agree" : "ui_common_s_push_toast_night_noagree";
  Screens::Get().Toast(LocalizeManager::Instance().GetLocalizeStr(key, {DateText(DateTime::Now())}), 2);
}

void PrivacyPopup::OnClick_Confirm() {
  if (!m_button->IsInteractable()) return;
  DataStorage::Option_Settings::SavePrivacy(true);
  m_onCallback(true, m_pushToggle->IsOn(), true);
  GuiBase::OnExit();
}

void PrivacyPopup::OnClick_Terms() { OpenWebPage(GateManager::Instance().GetTermsURL()); }
void PrivacyPopup::OnClick_Privacy() { OpenWebPage(GateManager::Instance().GetPrivacyURL()); }
