#include "server/hunting.hpp"

#include "net/protocol/account_requests.hpp"
#include "server/routes.hpp"

#include <algorithm>

namespace Server {

namespace {
constexpr double FastestKills = 20;  // a second; three spawn points give at most 8
constexpr double MostRoom = 12000;   // ten minutes of them: no token lives longer
}

Hunt::Bonus BonusOf(const Player&) { return {}; }  // growth raises nothing yet

void SettleKills(Player& _player, int32_t _reported) {
  PlayerState& state = _player.state;
  double& room = state.session.killroom;
  room = std::min(room + FastestKills * _player.services.clock.Since(state.session.settledat), MostRoom);
  const int32_t kills = std::clamp(_reported - state.genargs.killcount, 0, static_cast<int32_t>(room));
  const Hunt::Bonus bonus = BonusOf(_player);
  for (int32_t kill = 0; kill < kills; kill++)
    _player.Give(Hunt::KillRewards(state.stage.curstageid, state.genargs.baseseed, ++state.genargs.killcount, bonus));
  room -= kills;
  state.session.settledat = _player.Now();
  _player.Count(ConditionType::MonsterKill, kills);
}

static ResAccountSync Sync(const ReqAccountSync&, Player&) { return {}; }  // the kills are paid already
SERVE(Account_Sync, Sync);

}
