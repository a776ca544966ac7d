#pragma once
#include "balance/enums.hpp"
#include "base/battle_random.hpp"
#include "growth/rules/step.hpp"
#include "server/people/mail.hpp"

#include <set>

namespace Server {

using Growth::Refusal;  // thrown by a handler to say no: whatever the request changed is taken back

// A player for the length of one request: a copy of the state to read and change, and what handlers do with it. The copy is
// saved when the handler returns; a refusal changes nothing.
class Player {
 public:
  Player(Services& _services, PlayerState _state) : services(_services), state(std::move(_state)) {}

  Services& services;
  PlayerState state;
  int64_t Id() const { return state.player.playerid; }
  DateTime Now() const { return services.clock.Now(); }

  void Pay(CurrencyType _currency, const BigInteger& _amount);  // refuses with the code of what is short
  Currencies Balances() const;                                  // new totals of what this request was paid with

  // Credits rewards and returns what there was in them, equal things added up. Boxes and pools are opened.
  SProperty Give(const std::vector<WealthValue>& _values);
  std::vector<WealthValue> Draw(const List<int32_t>& _rewardIds);  // one entry of each list, by chance
  BattleRandom& Random();                                          // a new one for each request, that nobody can foresee

  // What quests and other goals count. Elements narrow a goal down: "Gacha:Weapon".
  void Count(ConditionType _type, int64_t _times, const std::vector<std::string>& _elements = {});

  // Boxes and pools stay closed in a mail. Replies with "newalerts" announce it, others need a Push.
  void Mail(const Letter& _letter);
  void Push(ServerChangeType _type);     // tells the game, once the request is done, to ask for that part again
  void Answers(ServerChangeType _type);  // it has asked

 private:
  void Credit(const WealthValue& _value);

  std::set<CurrencyType> m_paid;
  std::optional<BattleRandom> m_random;
};

}
