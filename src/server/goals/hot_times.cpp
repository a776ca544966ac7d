#include "server/goals/hot_times.hpp"

#include "net/protocol/meta_requests.hpp"
#include "server/goals/openings.hpp"
#include "server/web/routes.hpp"

namespace Server {

// What ends in a moment has ended already for a game whose clock runs ahead.
constexpr double ShortestRest = 2;

List<SHottime> TellHotTimes(Player& _player) {
  List<SHottime> running{};
  _player.state.session.hottime = {};
  for (const Opening& run : Openings::Running(_player.services, ServerChangeType::Hottime)) {
    if (run.end.SecondsSince(_player.Now()) <= ShortestRest) continue;
    SHottime hottime;
    hottime.contents = ContentsType(run.id);
    hottime.endtime = run.end;
    hottime.incrvalue = run.value;
    if (hottime.contents == ContentsType::Stage) _player.state.session.hottime = hottime;
    running.push_back(hottime);
  }
  return running;
}

int32_t HotTimePercent(const PlayerState& _state, DateTime _since) {
  const SHottime& hottime = _state.session.hottime;
  return hottime.endtime > _since ? hottime.incrvalue : 0;
}

static ResHottimeEnter Enter(const ReqHottimeEnter&, Player& _player) {
  _player.Answers(ServerChangeType::Hottime);
  ResHottimeEnter reply;
  reply.hottimes = TellHotTimes(_player);
  return reply;
}
SERVE(Hottime_Enter, Enter);

}
