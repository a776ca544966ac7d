#include "ui/shops/payment_companion_popup.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/wealth.hpp"
#include "meta/shop_manager.hpp"
#include "ui/common/illustration.hpp"
#include "ui/framework/extension_atlas.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/skills/skill_infomation_popup.hpp"

REGISTER(Component, ShopCompanionIllustOffset);
REGISTER(Component, PaymentCompanionSkillInfo);
REGISTER(Component, PaymentCompanionPopup);

void PaymentCompanionSkillInfo::Initialize(const RowPtr<TableData_Playercharacter>& _table) {
  m_characterTable = _table;
  const auto skill = TableManager::Skill::FindSkillBaseWithID(TableManager::Companion::GetCharacterSkillIndex(*_table, m_skillType));
  GetNode().SetActive(bool(skill));
  if (!skill) return;
  m_nameText->SetLocaleKey(skill->Name);
  m_skillSlot->InitializeTable(skill->ID);
}
void PaymentCompanionSkillInfo::OnClick() {
  GuiManager::Instance().Show<SkillInfomationPopup>(GuiLayer::Layer3)->Initialize_CompanionMax(*m_characterTable, m_skillType);
}

void PaymentCompanionPopup::Initialize(const TableManager::Shop_Table& _product, Action<> _onConfirm) {
  m_priceAction = std::move(_onConfirm);
  m_currencyIcon->SetActive(_product.PriceType == PriceType::Cash);
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon, CurrencyType::Cash, true);
  m_priceButton->Show(*m_priceText, ShopManager::PriceOf(_product));
  const auto companion = _product.Reward.empty() ? nullptr : TableManager::Actor::FindPlayerCharacterWithID(_product.Reward[0].id);
  if (!companion) return;
  ShowIllustration(m_illust, *m_illustParent, companion->IllustSkeletonName + "_Shop");
  m_isLarge = false;
  OnClick_Sd();
  m_nameText->SetLocaleKey(companion->Name);
  m_pieces->SetLocaleKey("ui_payment_s_pieces", {_product.Reward[0].amount.ToString()});
  m_descText->SetLocaleKey(companion->Desc);
  ExtensionAtlas::SetNatureIcons(*m_elementIcon, *m_classIcon, *companion);
  for (const Ref<PaymentCompanionSkillInfo>& skill : m_skills) skill->Initialize(companion);
}

void PaymentCompanionPopup::OnClick_Sd() {
  m_isLarge = !m_isLarge;
  if (m_illust) m_illust->Get<ShopCompanionIllustOffset>()->SetActive(m_isLarge);
}

void PaymentCompanionPopup::OnClick_Price() {
  OnExit();
  m_priceAction();
}
