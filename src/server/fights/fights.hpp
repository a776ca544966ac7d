#pragma once
#include "net/protocol/battle_states.hpp"
#include "net/protocol/mode_requests.hpp"
#include "server/people/player.hpp"

// Fights that the server lets a player into and whose result it judges. A player has at most one of them open. It is not fought
// again here; what comes back is believed as far as it is possible for this player in this time.
//   attempt = Fights::Begin(_player, {ContentsType::Trial, id}, request, reply);   …   Fights::Result result = Fights::Finish(…)
namespace Server::Fights {

// Enters: an open fight is dropped, both seeds are drawn, and the reply gets what the battle needs.
void Begin(Player& _player, ContentsType _mode, int32_t _floor, const std::string& _joinpreset, SGenArgs& _genargs,
           SVerifyPlayer& _verifyplayer);

struct Result {
  Fight fight;
  int32_t kills = 0;
  bool isWon = false;
  bool isDoubted = false;                      // the game says that it is won
  std::optional<SVerifyPlayData> record = {};  // if it can be what happened
};
// Ends the open fight of this mode and counts its kills.
Result Finish(Player& _player, ContentsType _mode, bool _win, const std::string& _playdata, int32_t _killcount = 0);

// Ends an open fight without a result: closing the game or beginning anew sends none. What the player can have killed is paid.
void Drop(Player& _player);

// Victories without a fight. They end an open one, which could have been begun with the same tickets.
void CountSweep(Player& _player, ContentsType _mode, int32_t _count);

SProperty PayTrialKills(Player& _player, const Fight& _fight, int32_t _kills);

}
