#pragma once
#include "server/store/clock.hpp"
#include "server/store/player_store.hpp"
#include "server/store/settings.hpp"

#include <functional>

namespace Server {

class Archives;
class Boards;
class Callers;
class ChatHub;
class GameHub;

// What all parts of the server share.
struct Services {
  const Settings& settings;
  Database& database;
  Clock& clock;
  PlayerStore& players;
  Boards& boards;
  const Archives& archives;
  Callers& callers;
  GameHub& gameHub;
  ChatHub& chatHub;

  // Memory follows the database and the time. Called within each transaction, before anything is asked.
  const std::function<void()> follow;
};

}
