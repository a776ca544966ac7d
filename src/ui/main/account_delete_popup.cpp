#include "ui/main/account_delete_popup.hpp"

#include "balance/index/social.hpp"
#include "core/screens.hpp"
#include "engine/assets/localize_manager.hpp"
#include "net/services/platform_sdk_manager.hpp"

REGISTER(Component, AccountDeletePopup);

namespace {
std::string DeleteSentenceKey() {
  return TableManager::AccountSetting::GetAccountSettingValue(AccountSettingType::account_delete_input_text_key);
}
std::string DeleteSentence() { return LocalizeManager::Instance().GetLocalizeStr(DeleteSentenceKey()); }
}

void AccountDeletePopup::Initialize() {
  m_deleteField->SetText("");
  m_deleteHolder->SetLocaleKey(DeleteSentenceKey());
  m_deleteDesc->SetLocaleKey("ui_option_s_account_delete_desc_3", {DeleteSentence()});
}

void AccountDeletePopup::OnClick_Delete() {
  if (m_deleteField->GetText() == DeleteSentence()) return PlatformSdkManager::Instance().Delete();
  Screens::Get().Toast(LocalizeManager::Instance().GetLocalizeStr("ui_option_s_account_delete_mistake", {DeleteSentence()}), 2);
}
