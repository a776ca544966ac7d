#pragma once
#include "balance/enums.hpp"

// Stats and their amounts, in the order in which they count.
using StatList = std::vector<std::pair<StatusType, double>>;

// The columns of a row that are named after a stat, with this ending if any, as far as their amount is above 0.
StatList StatsOf(const TypeInfo& _type, const void* _row, std::string_view _ending = {});
template <class Row>
StatList StatsOf(const Row& _row, std::string_view _ending = {}) {
  return StatsOf(TypeOf<Row>(), &_row, _ending);
}

// For those who sum up levels: raises the amount where it stands, or appends the stat.
void AddStat(StatList& _stats, StatusType _stat, double _amount);
