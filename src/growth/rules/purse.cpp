#include "growth/rules/purse.hpp"

#include "growth/rules/boosts.hpp"

namespace Growth {

namespace {

void AddPieces(int32_t& _amount, const BigInteger& _more) { _amount = (_amount + _more).ToInt32(); }  // stops at the highest number

// The first pieces make a thing the player's own, even when there are none.
template <class Item>
void AddOwned(List<Item>& _items, const WealthValue& _value) {
  Item& item = ItemOf(_items, _value.id);
  item.lv = std::max(item.lv, 1);
  AddPieces(item.amount, _value.amount);
}

}

BigInteger Held(const Currencies& _purse, CurrencyType _currency) {
  if (_currency != CurrencyType::Cash) return ValueOf(_purse, _currency);
  return ValueOf(_purse, CurrencyType::FreeCash) + ValueOf(_purse, CurrencyType::PaidCash);
}

void Change(Currencies& _purse, CurrencyType _currency, const BigInteger& _by) {
  if (_currency != CurrencyType::Cash) {
    _purse[_currency] += _by;
    return;
  }
  BigInteger& given = _purse[CurrencyType::FreeCash];
  given += _by;
  if (given >= 0) return;
  _purse[CurrencyType::PaidCash] += given;
  given = 0;
}

ErrorCode Shortage(CurrencyType _currency) {
  using enum CurrencyType;
  for (const CurrencyType each : {CompanionTranscendence, ProficiencyGoods, ConstellationGoods, PlayerVsPlayerGoods})
    if (_currency == each) return ErrorCode::NOT_ENOUGH_CURRENCY;  // their own codes would start the game anew
  std::string name = "NOT_ENOUGH_";
  for (const char letter : ToText(_currency))
    if (letter != '_') name += static_cast<char>(std::toupper(static_cast<unsigned char>(letter)));
  return FromText<ErrorCode>(name).value_or(ErrorCode::NOT_ENOUGH_CURRENCY);
}

void Credit(GrowthState& _state, const WealthValue& _value, DateTime _now) {
  switch (_value.type) {
    case WealthType::Equip: return AddOwned(_state.equips, _value);
    case WealthType::Skill: return AddOwned(_state.skills, _value);
    case WealthType::Companion: return AddPieces(ItemOf(_state.companions, _value.id).amount, _value.amount);
    case WealthType::CompanionGift: return AddPieces(ItemOf(_state.companiongifts, _value.id).amount, _value.amount);
    case WealthType::Currency: return Change(_state.currency, CurrencyType(_value.id), _value.amount);
    case WealthType::AdmissionTicket: return AddPieces(_state.ticket[AdmissionTicketType(_value.id)], _value.amount);
    case WealthType::StatusIncreaseBooster: return AddMinutes(_state, _value.id, _value.amount.ToDouble(), _now);
    case WealthType::Skin: {
      std::vector<int32_t>& skins = _state.holdingskin.skinids.Edit();
      const auto place = std::ranges::lower_bound(skins, _value.id);
      if (place == skins.end() || *place != _value.id) skins.insert(place, _value.id);
      return;
    }
    case WealthType::ToolItem:
      if (ToolItemType(_value.id) == ToolItemType::ADRemove) LightForEver(_state, _now);
      return;
    default: return;
  }
}

}
