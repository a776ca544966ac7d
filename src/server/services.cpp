#include "server/services.hpp"

#include "server/people/boards.hpp"
#include "server/web/game_hub.hpp"

namespace Server {

void Services::Follow() {
  if (database.ChangedByOthers()) {
    players.ForgetAll();
    boards.ForgetAll();
    database.AfterCommit([this] { gameHub.DeliverAll(); });  // what a command beside the server has to tell
  }
  boards.Follow();
}

}
