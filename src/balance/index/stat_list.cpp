#include "balance/index/stat_list.hpp"

#include "base/numbers.hpp"

StatList StatsOf(const TypeInfo& _type, const void* _row, std::string_view _ending) {
  StatList stats;
  for (const FieldInfo& field : _type.fields) {
    std::string_view name = field.name;
    if (!name.ends_with(_ending)) continue;
    name.remove_suffix(_ending.size());
    const std::optional<int32_t> stat = MembersOf(StatusType()).ValueOf(name);
    if (!stat || *stat <= 0) continue;
    // Through the text: a single-precision 0.1 counts as 0.1, one held as double as 0.100000001490116.
    const double amount = ParseNumber<double>(ToText(field.type(), field.In(_row))).value_or(0);
    if (amount > 0) stats.emplace_back(static_cast<StatusType>(*stat), amount);
  }
  return stats;
}

void AddStat(StatList& _stats, StatusType _stat, double _amount) {
  for (auto& [stat, amount] : _stats)
    if (stat == _stat) {
      amount += _amount;
      return;
    }
  _stats.emplace_back(_stat, _amount);
}
