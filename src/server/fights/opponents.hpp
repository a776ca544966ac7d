#pragma once
#include "net/protocol/battle_states.hpp"
#include "server/people/player.hpp"

// Whom a player meets in a duel: somebody near his place on the board, real or made up.
namespace Server::Opponents {

struct Opponent {
  std::string name;
  SVerifyPlayer fighter;
  List<SCompanionMini> companions = {};  // how far they have grown
};

int64_t Choose(Player& _player);                                       // neither himself nor one of the last; 0 when there is nobody
std::optional<Opponent> Describe(const Player& _player, int64_t _id);  // none when that account is gone

}
