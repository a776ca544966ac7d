#include "ui/framework/helper_tooltip.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/rewards.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/wealth.hpp"

using namespace TableManager;

void Helper_Tooltip::SetTooltip(TooltipData_TitleDescription& _data, WealthType _wealthType, int32_t _id) {
  const auto name = [&](const auto& _row) {
    if (_row) _data.SetData(_row->Name, "");
  };
  const auto both = [&](const auto& _row) {
    if (_row) _data.SetData(ToText(_row->Name), _row->Desc);
  };
  switch (_wealthType) {
    case WealthType::Equip: return name(Equipment::GetEquipmentBasic(_id));
    case WealthType::Currency: return both(Wealth::GetCurrencyData(static_cast<CurrencyType>(_id)));
    case WealthType::AdmissionTicket: return both(Wealth::GetAdmissionticketData(static_cast<AdmissionTicketType>(_id)));
    case WealthType::Skill:
      if (const auto row = Skill::FindSkillBaseWithID(_id)) _data.SetData(row->Name, row->Description);
      return;
    case WealthType::Companion: return name(Actor::FindPlayerCharacterWithID(_id));
    case WealthType::DropPool:
      if (const auto row = DropPool::GetDropPool(_id)) _data.SetData("", row->Desc);
      return;
    case WealthType::CompanionGift: return both(Companion::GetCompanionGift(_id));
    case WealthType::Relic: return name(Relic::GetRelicWithID(_id));
    case WealthType::StatusIncreaseBooster: return name(Wealth::GetStatusIncreaseBoosterWithID(_id));
    case WealthType::ItemBox: return both(Wealth::GetItemBoxWithID(_id));
    case WealthType::ToolItem: return both(Wealth::GetToolItemWithToolItemType(static_cast<ToolItemType>(_id)));
    case WealthType::Skin: return both(Skin::GetSkinBasicWithID(_id));
    default: return;
  }
}

void Helper_Tooltip::SetTooltip(TooltipData_TitleDescription& _data, ProficiencyType _proficiencyType, int32_t _id) {
  constexpr WealthType wealth[] = {WealthType::None, WealthType::Equip, WealthType::Skill, WealthType::Companion};
  const auto type = static_cast<size_t>(_proficiencyType);
  if (type < std::size(wealth)) SetTooltip(_data, wealth[type], _id);
}
