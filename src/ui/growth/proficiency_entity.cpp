#include "ui/growth/proficiency_entity.hpp"

#include "engine/ui/scroll_content.hpp"
#include "engine/ui/tween.hpp"
#include "growth/proficiency_data_manager.hpp"
#include "growth/status_data_manager.hpp"
#include "growth/wealth_texts.hpp"
#include "ui/common/stat_text.hpp"
#include "ui/framework/extension_atlas.hpp"
#include "ui/framework/helper_tooltip.hpp"

REGISTER(Component, ProficiencySlotEntity);
REGISTER_ITEM(ProficiencyEntity);

void ProficiencySlotEntity::Initialize(const TableData_Proficiencybasic& _table, int32_t _index) {
  const bool isThere = _index < static_cast<int32_t>(_table.ItemList.size());
  m_equipmentSlotBase->GetNode().SetActive(isThere && _table.Type == ProficiencyType::Equipment);
  m_skillSlotBase->GetNode().SetActive(isThere && _table.Type == ProficiencyType::Skill);
  m_itemSlotBase->GetNode().SetActive(isThere && _table.Type == ProficiencyType::Companion);
  m_tooltip_Item->GetNode().SetActive(isThere);
  m_lock->SetActive(isThere && !ProficiencyDataManager::Instance().IsUseItemIndex(_table.ID, _index));
  if (!isThere) return;
  const int32_t id = _table.ItemList[static_cast<size_t>(_index)];
  WealthType kind = WealthType::Companion;
  if (_table.Type == ProficiencyType::Equipment) {
    kind = WealthType::Equip;
    m_equipmentSlotBase->InitializeTable(id);
  } else if (_table.Type == ProficiencyType::Skill) {
    kind = WealthType::Skill;
    m_skillSlotBase->InitializeTable(id);
  } else m_itemSlotBase->Initialize(WealthValue(kind, id, 1));
  Helper_Tooltip::SetTooltip(*m_tooltip_Item, kind, id);
}

void ProficiencyEntity::OnEnabled() {
  Super::OnEnabled();
  Listen(ProficiencyDataManager::OnChangeEvent, &ProficiencyEntity::OnChange);
}

void ProficiencyEntity::ShowState() {
  if (!m_tableData) return;
  SetDescription();
  SetButton();
}

void ProficiencyEntity::Initialize(const TableData_Proficiencybasic& _table) {
  m_tableData = &_table;
  for (size_t i = 0; i < m_slotList.size(); i++) m_slotList[i]->Initialize(_table, static_cast<int32_t>(i));
  ShowState();
}

void ProficiencyEntity::SetDescription() {
  const ProficiencyDataManager& proficiency = ProficiencyDataManager::Instance();
  const StatusType stat = m_tableData->Status;
  const int32_t id = m_tableData->ID;
  const auto value = [&](int32_t _offset) {
    return StatusDataManager::Instance().IsNumberMeasure(stat)
               ? StatText::Value(stat, proficiency.GetProficiencyStatusBigInteger(id, _offset).second)
               : StatText::Value(stat, proficiency.GetProficiencyStatusDouble(id, _offset).second);
  };
  m_title->SetLocaleKey(m_tableData->Name);
  m_statusName->SetCustomText(StatText::Name(stat) + " Lv " + std::to_string(proficiency.GetLevel(id)));
  m_beforeStatus->SetCustomText(value(0));
  m_afterStatus->SetCustomText(value(1));
  m_afterStatus->SetActive(!proficiency.IsMaxLevel(id));
  m_arrowIcon->SetActive(!proficiency.IsMaxLevel(id));
}

void ProficiencyEntity::SetButton() {
  const ProficiencyDataManager& proficiency = ProficiencyDataManager::Instance();
  const int32_t id = m_tableData->ID;
  const bool isWhole = proficiency.IsConditionProficiency(id), isMax = proficiency.IsMaxLevel(id),
             isTooDear = proficiency.IsNotEnoughCost(id);
  const std::string price = Helper_Currency::CurrencyMeasure(proficiency.GetRequireCost(id), m_tableData->LevelUpGoods);
  m_price_Active->SetCustomText(price);
  m_price_Deactive->SetCustomText(price);
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon_Active, m_tableData->LevelUpGoods, false);
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon_Deactive, m_tableData->LevelUpGoods, false);
  m_lockBtn->SetActive(!isWhole);
  m_maxBtn->SetActive(isMax);
  m_upgradeBtn_Active->SetActive(isWhole && !isMax && !isTooDear);
  m_upgradeBtn_Deactive->SetActive(isWhole && !isMax && isTooDear);
  m_upgradeBtn_Active->SetStopCondition([id] { return !ProficiencyDataManager::Instance().IsPossibleUpgrade(id); });
  m_reddot->Set(id);
}

void ProficiencyEntity::OnClickUpgrade() {
  ProficiencyDataManager::Instance().Send_LevelUp(m_tableData->ID, {this, [this] { Tween::Pop(*m_beforeStatus); }});
}
