#include "ui/common/reward_slot.hpp"

#include "base/biginteger_manager.hpp"
#include "base/numbers.hpp"
#include "engine/ui/scroll_content.hpp"
#include "growth/wealth_texts.hpp"
#include "ui/common/fitting_amount.hpp"
#include "ui/framework/helper_tooltip.hpp"

REGISTER(Component, RewardSlotBase);
REGISTER_ITEM(ItemRewardSlot);

void RewardSlotBase::InitializeWealthValue(const WealthValue& _value) {
  const bool isEquipment = _value.type == WealthType::Equip, isSkill = _value.type == WealthType::Skill;
  m_item->GetNode().SetActive(!isEquipment && !isSkill);
  m_equipment->GetNode().SetActive(isEquipment);
  m_skill->GetNode().SetActive(isSkill);
  if (isEquipment) m_equipment->InitializeTable(_value.id);
  else if (isSkill) m_skill->InitializeTable(_value.id);
  else m_item->Initialize(_value);

  SetActiveAmount(_value.amount > 0);
  ShowAmount(*m_amount, Helper_WealthValue::GetAmount(_value), _value.amount);
  SetActiveFirst(false);
  Helper_Tooltip::SetTooltip(isEquipment ? *m_tooltip_Equipment : isSkill ? *m_tooltip_Skill : *m_tooltip_Item, _value.type, _value.id);
}

void RewardSlotBase::SetAmount(const BigInteger& _amount, bool _measure) {
  ShowAmount(*m_amount, _measure ? BigintegerManager::BigIntegerToStringSuffix(_amount) : GroupedText(_amount.ToString()), _amount);
}
