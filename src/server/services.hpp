#pragma once
#include "server/store/clock.hpp"
#include "server/store/player_store.hpp"
#include "server/store/settings.hpp"

namespace Server {

class Archives;
class Callers;
class ChatHub;
class GameHub;

// What all parts of the server share.
struct Services {
  const Settings& settings;
  Database& database;
  Clock& clock;
  PlayerStore& players;
  const Archives& archives;
  Callers& callers;
  GameHub& gameHub;
  ChatHub& chatHub;
};

}
