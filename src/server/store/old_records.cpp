#include "server/store/old_records.hpp"

#include "base/json.hpp"
#include "net/protocol/growth_states.hpp"

#include <algorithm>

namespace Server {

namespace {

// The guide asks for some things earlier and for more of them, so its quests have other numbers. Nobody may pass over what a
// later quest builds on; a quest that moved behind the player's place can be claimed once more.
std::string WithPlaceInNewGuide(const std::string& _lastDone) {
  const auto done = FromJson<int32_t>(_lastDone);
  const auto place = [done] {
    if (done <= 18 || done == 35) return done;
    if (done <= 22) return 18;  // the first companion comes next
    if (done <= 25) return done - 4;
    if (done <= 55) return done + 1;
    if (done <= 60) return done;
    return done <= 62 ? 60 : 62;
  };
  return ToJson(place());
}

// Quests came in between the others, and the one for the season follows its opening. Who is further on has no need of them.
std::string WithRoomForTraining(const std::string& _lastDone) {
  constexpr int32_t GrewBehind[] = {28, 30, 56, 60, 60, 62}, Season = 65;
  const auto done = FromJson<int32_t>(_lastDone);
  const auto added = std::ranges::count_if(GrewBehind, [done](int32_t _quest) { return _quest < done; });
  return ToJson(done + static_cast<int32_t>(added) - (done >= Season ? 1 : 0));
}

// Star feathers raised a companion's own attack, of which nobody felt anything; what was paid for it now raises all its damage.
std::string WithFeathersInDamage(const std::string& _companions) {
  auto companions = FromJson<List<SCompanion>>(_companions);
  for (SCompanion& companion : companions)
    if (auto steps = companion.transcendence.extract(StatusType::AttackPercentPlus)) {
      steps.key() = StatusType::Damage;
      companion.transcendence.insert(std::move(steps));
    }
  return ToJson(companions);
}

}

std::vector<StateUpgrade> StateUpgrades() {
  return {{"guide", WithPlaceInNewGuide}, {"companions", WithFeathersInDamage}, {"guide", WithRoomForTraining}};
}

}
