#include "progress/live_amounts.hpp"

namespace {
std::map<ConditionType, LiveAmounts::Amount>& Amounts() {
  static std::map<ConditionType, LiveAmounts::Amount> amounts;
  return amounts;
}
}

bool LiveAmounts::Add(ConditionType _type, Amount _amount) { return Amounts().emplace(_type, _amount).second; }
LiveAmounts::Amount LiveAmounts::Find(ConditionType _type) {
  const auto amount = Amounts().find(_type);
  return amount == Amounts().end() ? nullptr : amount->second;
}
