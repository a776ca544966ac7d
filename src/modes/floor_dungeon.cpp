#include "modes/floor_dungeon.hpp"

void FloorDungeon::SetGameInit() {
  m_clearMonsterDeadCount = static_cast<int32_t>(Setting("KillCount"));
  TimedMode::SetGameInit();
}

TimedMode::Rules FloorDungeon::RulesOf(AdmissionTicketType _ticket, LinkType _back, const std::string& _name) {
  const std::string button = "ui_" + _name + "_btn_";
  return {.ticket = _ticket,
          .back = _back,
          .next = button + "next" + _name,
          .toStage = button + "nextstage",
          .retry = button + "retry",
          .giveUp = button + "return"};
}
