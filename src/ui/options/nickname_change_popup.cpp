#include "ui/options/nickname_change_popup.hpp"

#include "balance/index/social.hpp"
#include "core/progress.hpp"
#include "net/account_data_manager.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, NicknameChangePopup);

void NicknameChangePopup::Initialize_Linked(const List<int32_t>&) {
  using namespace TableManager::AccountSetting;
  using enum AccountSettingType;
  m_warning->SetLocaleKey("ui_option_s_nickname_chagne_desc",
                          {GetAccountSettingValue(account_nickname_length_min), GetAccountSettingValue(account_nickname_length_max)});
  m_nicknameField->SetLimit(GetAccountSettingValueInteger(account_nickname_length_max));
  m_nicknameField->SetText("");
  m_nicknameField->Focus();
  const auto currency = GetAccountSettingValueEnum<CurrencyType>(account_nickname_change_type);
  ExtensionAtlas::SetCurrencyIcon(*m_priceIcon, currency, false);
  m_changeBtn->Show(*m_price, {currency, GetAccountSettingValueInteger(account_nickname_change_price)});
  const bool isFree = AccountDataManager::Instance().FreeNickname();
  m_freeBtn->SetActive(isFree);
  m_changeBtn->GetNode().SetActive(!isFree);
  Progress::Get().Count(ConditionType::NicknameChangeEntry, 1);
}

void NicknameChangePopup::OnClick_Change() {
  std::string name = m_nicknameField->GetText();
  std::erase(name, ' ');
  m_nicknameField->SetText(name);
  AccountDataManager::Instance().Send_ChangeNickname(name, {this, &NicknameChangePopup::OnExit});
}
