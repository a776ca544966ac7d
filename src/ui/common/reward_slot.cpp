#include "ui/common/reward_slot.hpp"

#include "balance/index/wealth.hpp"
#include "base/biginteger_manager.hpp"
#include "base/numbers.hpp"
#include "engine/ui/scroll_content.hpp"
#include "growth/wealth_texts.hpp"
#include "ui/common/fitting_amount.hpp"
#include "ui/framework/helper_tooltip.hpp"

REGISTER(Component, RewardSlotBase);
REGISTER_ITEM(ItemRewardSlot);

namespace {
std::string AmountText(const WealthValue& _value) {
  switch (_value.type) {
    case WealthType::Equip: return _value.amount.ToString();
    case WealthType::Currency: return Helper_Currency::CurrencyMeasure(_value.amount, CurrencyType(_value.id));
    case WealthType::AdmissionTicket: return BigintegerManager::BigIntegerToStringSuffix(_value.amount);
    case WealthType::StatusIncreaseBooster: return GroupedText(_value.amount.ToString()) + "Min";
    default: return GroupedText(_value.amount.ToString());
  }
}
}

void RewardSlotBase::InitializeWealthValue(const WealthValue& _value) {
  const bool isEquipment = _value.type == WealthType::Equip, isSkill = _value.type == WealthType::Skill;
  m_item->GetNode().SetActive(!isEquipment && !isSkill);
  m_equipment->GetNode().SetActive(isEquipment);
  m_skill->GetNode().SetActive(isSkill);
  if (isEquipment) m_equipment->InitializeTable(_value.id);
  else if (isSkill) m_skill->InitializeTable(_value.id);
  else m_item->Initialize(_value);

  SetActiveAmount(_value.amount > 0);
  ShowAmount(*m_amount, AmountText(_value), _value.amount);
  SetActiveFirst(false);
  Helper_Tooltip::SetTooltip(isEquipment ? *m_tooltip_Equipment : isSkill ? *m_tooltip_Skill : *m_tooltip_Item, _value.type, _value.id);
}

void RewardSlotBase::SetAmount(const BigInteger& _amount, bool _measure) {
  ShowAmount(*m_amount, _measure ? BigintegerManager::BigIntegerToStringSuffix(_amount) : GroupedText(_amount.ToString()), _amount);
}
