#include "progress/live_amounts.hpp"

namespace {
std::map<ConditionType, LiveAmounts::Amount>& Amounts() {
  static std::map<ConditionType, LiveAmounts::Amount> amounts;
  return amounts;
}
std::map<ContentsType, LiveAmounts::ClearedStep>& Steps() {
  static std::map<ContentsType, LiveAmounts::ClearedStep> steps;
  return steps;
}

LIVE_AMOUNT(DungeonClearStep, [](const Growth::Goal& _goal) -> int64_t {
  const auto step = Steps().find(_goal.Part<ContentsType>(0));
  return step == Steps().end() ? 0 : step->second();
});
}

bool LiveAmounts::Add(ConditionType _type, Amount _amount) { return Amounts().emplace(_type, _amount).second; }
bool LiveAmounts::Add(ContentsType _contents, ClearedStep _step) { return Steps().emplace(_contents, _step).second; }
LiveAmounts::Amount LiveAmounts::Find(ConditionType _type) {
  const auto amount = Amounts().find(_type);
  return amount == Amounts().end() ? nullptr : amount->second;
}
