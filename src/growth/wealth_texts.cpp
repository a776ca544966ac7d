#include "growth/wealth_texts.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/rewards.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/wealth.hpp"
#include "base/biginteger_manager.hpp"
#include "base/numbers.hpp"
#include "engine/assets/localize_manager.hpp"

GeneralGradeType Helper_WealthValue::GetGradeType(const WealthValue& _value) {
  using namespace TableManager;
  switch (_value.type) {
    case WealthType::Equip: return Equipment::GetEquipmentBasic(_value.id)->MainGrade;
    case WealthType::Currency: return Wealth::GetCurrencyData(CurrencyType(_value.id))->Grade;
    case WealthType::AdmissionTicket: return Wealth::GetAdmissionticketData(AdmissionTicketType(_value.id))->Grade;
    case WealthType::Skill: return Skill::FindSkillBaseWithID(_value.id)->Grade;
    case WealthType::Companion: return Actor::FindPlayerCharacterWithID(_value.id)->Grade;
    case WealthType::DropPool: return DropPool::GetDropPool(_value.id)->Grade;
    case WealthType::CompanionGift: return Companion::GetCompanionGift(_value.id)->MainGrade;
    case WealthType::ItemBox: return Wealth::GetItemBoxWithID(_value.id)->Grade;
    case WealthType::ToolItem: return Wealth::GetToolItemWithToolItemType(ToolItemType(_value.id))->Grade;
    case WealthType::Skin: return Skin::GetSkinBasicWithID(_value.id)->Grade;
    default: return GeneralGradeType::None;
  }
}

std::string Helper_WealthValue::GetName(const WealthValue& _value) {
  using namespace TableManager;
  switch (_value.type) {
    case WealthType::Equip: return Equipment::GetEquipmentBasic(_value.id)->Name;
    case WealthType::Currency: return ToText(CurrencyType(_value.id));
    case WealthType::AdmissionTicket: return ToText(AdmissionTicketType(_value.id));
    case WealthType::Skill: return Skill::FindSkillBaseWithID(_value.id)->Name;
    case WealthType::Companion: return Actor::FindPlayerCharacterWithID(_value.id)->Name;
    case WealthType::CompanionGift: return Companion::GetCompanionGift(_value.id)->Name;
    case WealthType::ItemBox: return Wealth::GetItemBoxWithID(_value.id)->Name;
    case WealthType::ToolItem: return Wealth::GetToolItemWithToolItemType(ToolItemType(_value.id))->Name;
    case WealthType::Skin: return Skin::GetSkinBasicWithID(_value.id)->Name;
    case WealthType::DropPool: return DropPool::GetDropPool(_value.id)->Desc;
    case WealthType::Relic: return Relic::GetRelicWithID(_value.id)->Name;
    case WealthType::StatusIncreaseBooster: return Wealth::GetStatusIncreaseBoosterWithID(_value.id)->Name;
    default: return {};
  }
}

std::string Helper_WealthValue::GetAmount(const WealthValue& _value) {
  switch (_value.type) {
    case WealthType::Equip: return _value.amount.ToString();
    case WealthType::Currency: return Helper_Currency::CurrencyMeasure(_value.amount, CurrencyType(_value.id));
    case WealthType::AdmissionTicket: return BigintegerManager::BigIntegerToStringSuffix(_value.amount);
    case WealthType::StatusIncreaseBooster: return GroupedText(_value.amount.ToString()) + "Min";
    default: return GroupedText(_value.amount.ToString());
  }
}

std::string Helper_WealthValue::GetNameAndAmount(const WealthValue& _value) {
  return LocalizeManager::Instance().GetLocalizeStr(GetName(_value)) + " x" + GroupedText(_value.amount.ToString());
}

std::string Helper_WealthValue::GetUse(const WealthValue& _value) {
  const auto tool = TableManager::Wealth::GetToolItemWithToolItemType(ToolItemType(_value.id));
  return _value.type == WealthType::ToolItem && tool ? LocalizeManager::Instance().GetLocalizeStr(tool->Desc) : GetNameAndAmount(_value);
}

std::string Helper_Currency::CurrencyMeasure(const BigInteger& _amount, CurrencyType _type) {
  const auto row = TableManager::Wealth::GetCurrencyData(_type);
  return row && row->Measure ? BigintegerManager::BigIntegerToStringSuffix(_amount) : GroupedText(_amount.ToString());
}
