#include "server/player.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/rewards.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/wealth.hpp"
#include "net/protocol/draws.hpp"
#include "server/game_hub.hpp"
#include "server/mail.hpp"

#include <algorithm>
#include <random>

namespace Server {

namespace {

constexpr int32_t MostPieces = std::numeric_limits<int32_t>::max();

ErrorCode Shortage(CurrencyType _currency) {
  using enum CurrencyType;
  for (CurrencyType each : {CompanionTranscendence, ProficiencyGoods, ConstellationGoods, PlayerVsPlayerGoods})  // theirs end the game
    if (_currency == each) return ErrorCode::NOT_ENOUGH_CURRENCY;
  std::string name = "NOT_ENOUGH_" + ToText(_currency);
  std::erase_if(name, [index = 0](char _letter) mutable { return index++ > 10 && _letter == '_'; });
  return FromText<ErrorCode>(name).value_or(ErrorCode::NOT_ENOUGH_CURRENCY);
}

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

// The record of this id, made when it is missing.
template <class Item>
Item& ItemOf(List<Item>& _items, int32_t _id) {
  for (Item& item : _items)
    if (item.tableid == _id) return item;
  Item& item = _items.Edit().emplace_back();
  item.tableid = _id;
  return item;
}

void AddPieces(int32_t& _amount, const BigInteger& _more) { _amount = std::min(_amount + _more, BigInteger(MostPieces)).ToInt32(); }

}

BigInteger Player::Held(CurrencyType _currency) const {
  const auto amount = [&](CurrencyType _each) {
    const auto found = state.currency.find(_each);
    return found == state.currency.end() ? BigInteger() : found->second;
  };
  if (_currency == CurrencyType::Cash) return amount(CurrencyType::FreeCash) + amount(CurrencyType::PaidCash);
  return amount(_currency);
}

void Player::Pay(CurrencyType _currency, const BigInteger& _amount) {
  if (_amount < 0) throw Refusal{ErrorCode::WRONG_REQUEST};
  if (Held(_currency) < _amount) throw Refusal{Shortage(_currency)};
  if (_currency != CurrencyType::Cash) {
    state.currency[_currency] -= _amount;
    m_paid.insert(_currency);
    return;
  }
  const BigInteger given = std::min(state.currency[CurrencyType::FreeCash], _amount);  // what was given goes before what was bought
  state.currency[CurrencyType::FreeCash] -= given;
  state.currency[CurrencyType::PaidCash] -= _amount - given;
  m_paid.insert({CurrencyType::FreeCash, CurrencyType::PaidCash});
}

Currencies Player::Balances() const {
  Currencies balances;
  for (CurrencyType currency : m_paid) balances[currency] = Held(currency);
  return balances;
}

SProperty Player::Give(const std::vector<WealthValue>& _values) {
  std::vector<WealthValue> given;
  std::vector<WealthValue> waiting(_values.rbegin(), _values.rend());  // the next one last
  while (!waiting.empty()) {
    const WealthValue value = std::move(waiting.back());
    waiting.pop_back();
    if (!IsKnown(value)) {
      LogError("The tables do not hold " + value.Format() + ", which player " + std::to_string(Id()) + " should get");
    } else if (value.type == WealthType::ItemBox) {
      const List<WealthValue>& items = TableManager::Wealth::GetItemBoxWithID(value.id)->RewardList;
      for (size_t i = items.size(); i-- > 0;) waiting.emplace_back(items[i].type, items[i].id, items[i].amount * value.amount);
    } else if (value.type == WealthType::DropPool) {
      const RowPtr<TableData_Droppool> pool = TableManager::DropPool::GetDropPool(value.id);
      for (int32_t draws = value.amount.ToInt32(); draws > 0; draws--)
        if (const int32_t index = SHelper_Random::GetOnce(Random(), pool->PercentList); index >= 0)
          waiting.push_back(pool->RewardList[static_cast<size_t>(index)]);
    } else {
      Credit(value);
      const auto same =
          std::ranges::find_if(given, [&](const WealthValue& _each) { return _each.type == value.type && _each.id == value.id; });
      if (same == given.end()) given.push_back(value);
      else same->amount += value.amount;
    }
  }
  return SProperty(given);
}

void Player::Credit(const WealthValue& _value) {
  const int32_t id = _value.id;
  switch (_value.type) {
    case WealthType::Currency: {
      const auto currency = CurrencyType(id);
      state.currency[currency == CurrencyType::Cash ? CurrencyType::FreeCash : currency] += _value.amount;
      return;
    }
    case WealthType::AdmissionTicket: return AddPieces(state.ticket[AdmissionTicketType(id)], _value.amount);
    case WealthType::Equip: {
      SEquip& equip = ItemOf(state.equips, id);
      equip.lv = std::max(equip.lv, 1);
      return AddPieces(equip.amount, _value.amount);
    }
    case WealthType::Skill: {
      SSkill& skill = ItemOf(state.skills, id);
      skill.lv = std::max(skill.lv, 1);
      return AddPieces(skill.amount, _value.amount);
    }
    case WealthType::Companion: return AddPieces(ItemOf(state.companions, id).amount, _value.amount);
    case WealthType::CompanionGift: return AddPieces(ItemOf(state.companiongifts, id).amount, _value.amount);
    case WealthType::Skin:
      if (std::ranges::find(state.holdingskin.skinids, id) == state.holdingskin.skinids.end()) state.holdingskin.skinids.push_back(id);
      return;
    case WealthType::StatusIncreaseBooster: {  // minutes
      const auto boost = std::ranges::find(state.statusboosts, id, &SStatusIncreaseBoost::tableid);
      SStatusIncreaseBoost& own = boost == state.statusboosts.end() ? state.statusboosts.Edit().emplace_back() : *boost;
      own.tableid = id;
      own.endtime = std::min(std::max(own.endtime, Now()).AddSeconds(_value.amount.ToDouble() * 60), ForEver);
      return;
    }
    case WealthType::ToolItem:
      if (ToolItemType(id) == ToolItemType::ADRemove) state.adremove = true;
      if (ToolItemType(id) == ToolItemType::OfflineReward)
        state.absence.longerby = std::max(state.absence.longerby, _value.amount.ToInt32());
      return;
    default: return;
  }
}

BattleRandom& Player::Random() {
  if (!m_random) m_random.emplace(static_cast<int32_t>(std::random_device{}() >> 1));
  return *m_random;
}

std::vector<WealthValue> Player::Draw(const List<int32_t>& _rewardIds) {
  return SHelper_Random::GetRewards(Random(), TableManager::RewardList::GetRewardDatas(_rewardIds));
}

void Player::Count(ConditionType _type, int64_t _times, const std::vector<std::string>& _elements) {
  if (_times <= 0) return;
  std::string key = ToText(_type);
  state.tally[key] += _times;
  for (const std::string& element : _elements) key += (key.find(':') == key.npos ? ":" : ",") + element;
  if (!_elements.empty()) state.tally[key] += _times;
}

void Player::Mail(const std::string& _title, const std::string& _text, const std::vector<WealthValue>& _values, int _days, bool _purchase) {
  SendMail(services, Id(), {_title, _text, _values, _days, _purchase});
}

void Player::Push(ServerChangeType _type) { services.gameHub.Push(Id(), _type); }

}
