#include "server/store/gifts.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/rewards.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/wealth.hpp"

namespace Server {

bool IsKnown(const WealthValue& _value) {
  using namespace TableManager;
  switch (_value.type) {
    case WealthType::Equip: return bool(Equipment::GetEquipmentBasic(_value.id));
    case WealthType::Currency:
      return _value.id == static_cast<int32_t>(CurrencyType::Cash) || Wealth::GetCurrencyData(CurrencyType(_value.id));
    case WealthType::AdmissionTicket: return bool(Wealth::GetAdmissionticketData(AdmissionTicketType(_value.id)));
    case WealthType::Skill: return bool(Skill::FindSkillBaseWithID(_value.id));
    case WealthType::Companion: return bool(Actor::FindPlayerCharacterWithID(_value.id));
    case WealthType::DropPool: return bool(DropPool::GetDropPool(_value.id));
    case WealthType::CompanionGift: return bool(Companion::GetCompanionGift(_value.id));
    case WealthType::StatusIncreaseBooster: return bool(Wealth::GetStatusIncreaseBoosterWithID(_value.id));
    case WealthType::ItemBox: return bool(Wealth::GetItemBoxWithID(_value.id));
    case WealthType::ToolItem: return bool(Wealth::GetToolItemWithToolItemType(ToolItemType(_value.id)));
    case WealthType::Skin: return bool(Skin::GetSkinBasicWithID(_value.id));
    default: return false;
  }
}

void CheckGift(const WealthValue& _value) {
  if (!IsKnown(_value)) throw BadInput("the tables hold no " + _value.Format());
  using enum WealthType;
  constexpr int32_t MostDraws = 1000;  // everybody waits until the last one is drawn
  const WealthType type = _value.type;
  const bool comesAlone = type == Equip || type == Skill || type == Skin || type == ToolItem;  // the thing itself, without pieces
  if (_value.amount < (comesAlone ? 0 : 1)) throw BadInput(_value.Format() + ": how many?");
  if ((type == DropPool || type == ItemBox) && _value.amount > MostDraws)
    throw BadInput(_value.Format() + ": at most " + std::to_string(MostDraws) + " at once");
}

}
