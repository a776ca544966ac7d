#include "server/people/player.hpp"

#include "balance/index/rewards.hpp"
#include "balance/index/wealth.hpp"
#include "growth/rules/purse.hpp"
#include "net/protocol/draws.hpp"
#include "server/people/mail.hpp"
#include "server/store/gifts.hpp"
#include "server/store/tally.hpp"
#include "server/web/game_hub.hpp"

#include <algorithm>
#include <random>

namespace Server {

void Player::Pay(CurrencyType _currency, const BigInteger& _amount) {
  Growth::Require(_amount >= 0);
  Growth::Require(Growth::Held(state.currency, _currency) >= _amount, Growth::Shortage(_currency));
  Growth::Change(state.currency, _currency, -_amount);
  if (_currency == CurrencyType::Cash) m_paid.insert({CurrencyType::FreeCash, CurrencyType::PaidCash});
  else m_paid.insert(_currency);
}

Currencies Player::Balances() const {
  Currencies balances;
  for (CurrencyType currency : m_paid) balances[currency] = Growth::Held(state.currency, currency);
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
      MergeInto(given, value);
    }
  }
  return SProperty(given);
}

void Player::Credit(const WealthValue& _value) {
  Growth::Credit(state, _value, Now());
  if (_value.type != WealthType::ToolItem) return;
  if (ToolItemType(_value.id) == ToolItemType::ADRemove) {
    state.adremove = true;
    Count(ConditionType::BuffOn, 1);  // it keeps all boosts on
  }
  if (ToolItemType(_value.id) == ToolItemType::OfflineReward)
    state.absence.longerby = std::max(state.absence.longerby, _value.amount.ToInt32());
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
  for (QuestEventRun& run : state.events.Edit())
    if (!run.isover && run.end != DateTime() && run.end <= Now()) {
      run.isover = true;
      run.atend = state.tally;
    }
  state.tally[TallyKey(_type)] += _times;
  if (!_elements.empty()) state.tally[TallyKey(_type, _elements)] += _times;
}

void Player::Mail(const Letter& _letter) { SendMail(services, Id(), _letter); }

void Player::Push(ServerChangeType _type) { services.gameHub.Push(Id(), _type); }
void Player::Answers(ServerChangeType _type) { services.gameHub.Forget(Id(), _type); }

}
