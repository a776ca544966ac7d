#include "balance/index/stages.hpp"
#include "balance/index/wealth.hpp"
#include "server/console.hpp"

namespace Server {

static std::string SetTrial(Player& _player, Arguments& _arguments) {
  const int32_t last = TableManager::Trial::GetTrialList()[TableManager::Trial::GetTrialList().size() - 1].ID;
  SStage& stage = _player.state.stage;
  stage.clearstageid = _arguments.TakeWithin("trial", 0, last);
  stage.curstageid = std::min(stage.clearstageid + 1, last);
  return "trials up to " + std::to_string(stage.clearstageid) + " are cleared";
}
COMMAND(SETTRIAL, SetTrial);

static std::string EndBuffs(Player& _player, Arguments&) {
  std::erase_if(_player.state.statusboosts.Edit(), [](const SStatusIncreaseBoost& _boost) { return _boost.endtime < ForEver; });
  _player.state.adbuffs.clear();
  _player.state.dailyadviews = 0;
  return "boosts that end have ended";
}
COMMAND(CLEANADBUFF, EndBuffs);

}
