#include "server/goals/openings.hpp"
#include "server/goals/quest_events.hpp"
#include "server/operator/console.hpp"

// Administrators open and close events for everybody.
namespace Server {

using enum ServerChangeType;

static std::string Open(Player& _player, ServerChangeType _kind, int32_t _id, double _seconds, int32_t _value = 0) {
  if (_seconds <= 0 || _seconds > 366 * OneDay) throw BadInput("it may run for a year at most");
  Openings::Open(_player.services, _kind, _id, _seconds, _value);
  return "open until " + _player.Now().AddSeconds(_seconds).ToString();
}
static std::string Close(Player& _player, ServerChangeType _kind, int32_t _id) {
  return Openings::Close(_player.services, _kind, _id) ? "closed" : "it was not open";
}

static std::string OpenQuestEvent(Player& _player, Arguments& _arguments) {
  const int32_t event = _arguments.TakeId("event");
  return Open(_player, Questeventbasic, event, _arguments.TakeNumber("hours") * 3600);
}
static std::string CloseQuestEvent(Player& _player, Arguments& _arguments) {
  return Close(_player, Questeventbasic, _arguments.TakeId("event"));
}
COMMAND(OPENQEB, OpenQuestEvent);
COMMAND(OPENQES, OpenQuestEvent);
COMMAND(CLOSEQEB, CloseQuestEvent);
COMMAND(CLOSEQES, CloseQuestEvent);

static std::string BeginQuestEvent(Player& _player, Arguments& _arguments) {
  const int32_t event = _arguments.TakeId("event");
  std::erase_if(_player.state.events.Edit(), [event](const QuestEventRun& _run) { return _run.id == event; });
  RenewQuestEvents(_player);
  _player.Push(Questeventbasic);
  return "its tasks count from now on";
}
static std::string ReachQuestEvent(Player& _player, Arguments& _arguments) {
  if (!ReachTasks(_player, _arguments.TakeId("event"))) return "it does not run";
  _player.Push(Questeventbasic);
  return "all of its tasks can be taken";
}
COMMAND(NEWQEB, BeginQuestEvent);
COMMAND(NEWQES, BeginQuestEvent);
COMMAND(CLEARQEB, ReachQuestEvent);
COMMAND(CLEARQES, ReachQuestEvent);

static std::string OpenShop(Player& _player, Arguments& _arguments) {
  const auto shop = static_cast<int32_t>(_arguments.TakeMember<ShopType>("shop type"));
  return Open(_player, Shop, shop, _arguments.TakeNumber("hours") * 3600);
}
static std::string CloseShop(Player& _player, Arguments& _arguments) {
  return Close(_player, Shop, static_cast<int32_t>(_arguments.TakeMember<ShopType>("shop type")));
}
COMMAND(OPENSHOP, OpenShop);
COMMAND(CLOSESHOP, CloseShop);

static std::string OpenHotTime(Player& _player, Arguments& _arguments) {
  const auto contents = static_cast<int32_t>(_arguments.TakeMember<ContentsType>("content"));
  const double seconds = _arguments.TakeNumber("minutes") * 60;
  return Open(_player, Hottime, contents, seconds, _arguments.TakeWithin("percent", 1, 1000));
}
static std::string CloseHotTime(Player& _player, Arguments& _arguments) {
  return Close(_player, Hottime, static_cast<int32_t>(_arguments.TakeMember<ContentsType>("content")));
}
COMMAND(OPENHOTTIME, OpenHotTime);
COMMAND(CLOSEHOTTIME, CloseHotTime);

}
