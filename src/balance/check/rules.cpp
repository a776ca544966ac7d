#include "balance/check/rules.hpp"

#include "balance/reward_tables.hpp"
#include "balance/skill_tables.hpp"
#include "balance/timeline.hpp"

#include <numeric>
#include <set>

using namespace TableData;

namespace {
std::string RowOf(const AnyTableKey& _table, int32_t _id) { return std::string(_table.file) + ".csv, ID " + std::to_string(_id) + ": "; }

template <class Row>
void CheckList(const AnyTableKey& _table, const Row& _row, Rules::Faults& _faults) {
  const auto tell = [&](const std::string& _fault) { _faults.push_back(RowOf(_table, _row.ID) + _fault); };
  if (_row.RewardList.size() != _row.PercentList.size()) tell("each entry needs its weight");
  const int64_t sum = std::accumulate(_row.PercentList.begin(), _row.PercentList.end(), int64_t());
  const auto isNegative = [](int32_t _weight) { return _weight < 0; };
  if (!_row.RewardList.empty() && (sum < 1 || std::any_of(_row.PercentList.begin(), _row.PercentList.end(), isNegative)))
    tell("nothing can be drawn by these weights");
}
}

void Rules::CheckRewards(const TableGroup& _tables, Faults& _faults) {
  for (const AnyTableKey& key : TableGroup::Keys())
    if (key.rows == &RowTypeOf<TableData_Rewardlist>)
      for (const TableData_Rewardlist& row : _tables[TableKey<TableData_Rewardlist>(key.file)]) CheckList(key, row, _faults);
  for (const TableData_Droppool& pool : _tables[DropPoolTable]) {
    CheckList(DropPoolTable, pool, _faults);
    for (const WealthValue& value : pool.RewardList)
      if (value.type == WealthType::DropPool) _faults.push_back(RowOf(DropPoolTable, pool.ID) + "a pool holds no other pool");
  }
}

void Rules::CheckSkills(const TableGroup& _tables, Faults& _faults) {
  static const std::set<std::string_view> hits = {"Attack", "Attack_Delay", "Attack_Multiple"};
  for (const TableData_Skilldetail& row : _tables[SkillDetailTable])
    if (hits.contains(row.Sentence) && row.HitLimit <= 0)
      _faults.push_back(RowOf(SkillDetailTable, row.ID) + "hits nobody, since HitLimit is 0");
  static const std::set<float> cones = {15, 45, 90, 120, 180};  // those that the aim can show
  for (const TableData_Skillbase& row : _tables[SkillBaseTable])
    if (row.ControlVisual == ControlVisual::Cone && !cones.contains(row.Angle))
      _faults.push_back(RowOf(SkillBaseTable, row.ID) + "no mark shows a cone of this Angle");
}

// Each step of a skill happens once, and before the timeline ends.
void Rules::CheckTimelines(const TableGroup& _tables, const Archive::Files& _timelines, Faults& _faults) {
  std::set<std::string> used;
  for (const TableData_Skillbase& row : _tables[SkillBaseTable]) {
    if (!row.TimeLine) continue;
    const std::string name = std::to_string(row.TimeLine), place = "timeline " + name + " of skill " + std::to_string(row.ID) + ": ";
    const auto file = _timelines.find(name + ".bytes");
    if (file == _timelines.end()) {
      _faults.push_back(place + "there is none");
      continue;
    }
    used.insert(file->first);
    std::map<size_t, int> times;  // how often each step happens
    for (size_t step = 0; step < row.SkillDetailN.size(); step++)
      if (row.SkillDetailN[step]) times[step] = 0;
    const SyncToolData data = SyncToolData::Load(file->second, name);
    for (const SyncToolEvent& event : data.eventList) {
      if (event.startTime < 0 || event.startTime >= data.totalPlayTime) _faults.push_back(place + "something lies behind its end");
      const auto* skill = std::get_if<SyncTool::Skill>(&event.what);
      for (size_t step = 0; skill && step < 32; step++) times[step] += static_cast<int>(skill->skillDetailFlag >> step & 1);
    }
    for (const auto& [step, count] : times) {
      const bool isThere = step < row.SkillDetailN.size() && row.SkillDetailN[step];
      if (count != isThere)
        _faults.push_back(place + "SkillDetail" + std::to_string(step) + " happens " + std::to_string(count) + " times");
    }
  }
  for (const auto& [file, bytes] : _timelines)
    if (!used.contains(file)) _faults.push_back("no skill has the timeline " + file);
}
