/*
 * Turns the companion tables into lookups for skills, stats, friendship, gifts and prices.
 * CompanionIndex does the heavy work while it is built: it parses the skill texts, adds up what
 * awakenings and friendship steps bring, and throws BadInput on malformed skill entries or doubled
 * growth rows. The functions below then mostly look up a finished result. The running totals
 * depend on row order, which for friendship is set by sorting and for awakenings is taken from the
 * table as it stands.
 */
#include "balance/index/companions.hpp"

#include "balance/cells.hpp"
#include "balance/index/actors.hpp"
#include "balance/index/index_step.hpp"
#include "balance/index/prices.hpp"
#include "balance/index/settings.hpp"

#include <limits>

namespace {
// Reads one cell of skill and level pairs. An entry needs a known skill name and a number after
// it, or the whole cell is refused; parts after the second are ignored.
SkillLevels ReadSkillLevels(const std::string& _text) {
  SkillLevels levels;
  for (std::string_view entry : Cells::Split(_text, Cells::SEPARATOR_1)) {
    const std::vector<std::string_view> parts = Cells::Split(entry, Cells::SEPARATOR_2);
    // The size is tested before either part is read, and an unknown skill leaves the level empty
    // as well, so the single test of level below covers every way an entry can fail.
    const std::optional<CompanionSkillType> skill = parts.size() > 1 ? FromText<CompanionSkillType>(parts[0]) : std::nullopt;
    const std::optional<int32_t> level = skill ? ParseNumber<int32_t>(parts[1]) : std::nullopt;
    if (!level) throw BadInput("no skill and level: " + std::string(entry));
    levels.Add(*skill, *level);
  }
  return levels;
}

struct CompanionIndex {
  explicit CompanionIndex(TableGroup& _tables)
      : awakens(_tables[TableData::CompanionAwakenTable], &TableData_Companionawaken::Awaken),
        settings(_tables[TableData::CompanionSettingTable]),
        loves(_tables[TableData::CompanionLoveTable], &TableData_Companionlove::ID),
        gifts(_tables[TableData::CompanionGiftTable], &TableData_Companiongift::ID),
        profiles(_tables[TableData::CompanionProfileTable], &TableData_Companionprofile::ID) {
    // Runs on through the rows and is copied into maxSkills after each one. If awakening 1 adds 5
    // to a skill and awakening 2 adds 3, then skills holds 5 and 3 while maxSkills holds 5 and 8.
    // The rows must therefore stand in ascending order of awakening.
    SkillLevels total;
    for (const TableData_Companionawaken& row : _tables[TableData::CompanionAwakenTable]) {
      const SkillLevels& added = skills[row.Awaken] = ReadSkillLevels(row.SkillLevelUp);
      for (const auto& [skill, level] : added) {
        // A second emplace for the same skill changes nothing, so the first row that names a skill
        // stays as the one that unlocks it.
        unlocks.emplace(skill, row.Awaken);
        total[skill] += level;
      }
      maxSkills[row.Awaken] = total;
    }
    for (const TableData_Companionawakengrow& row : _tables[TableData::CompanionAwakenGrowTable]) Add(awakenStats, row);
    for (const TableData_Companionlevelgrow& row : _tables[TableData::CompanionLevelGrowTable]) Add(levelStats, row);
    const RowIndex<TableData_Companionprofile> unique(_tables[TableData::CompanionProfileTable], &TableData_Companionprofile::ID,
                                                      &TableData_Companionprofile::ProfileType);

    auto& friendship = _tables[TableData::FriendshipLevelTable];
    // Sorts the table itself. Rows of one level must be neighbours for the grouping below, and
    // GetFriendShipLevelTable relies on the ascending order as well.
    friendship.SortBy(&TableData_Friendshiplevel::TotalLevel);
    for (const TableData_Friendshiplevel& row : friendship) {
      // A new level opens an entry in both lists. The one in reached starts as a copy of the total
      // so far, the one in steps starts empty.
      if (steps.empty() || steps.back().first != row.TotalLevel) {
        steps.emplace_back(row.TotalLevel, StatList());
        reached.emplace_back(row.TotalLevel, reached.empty() ? StatList() : reached.back().second);
      }
      // The step has been opened by now, so a level whose rows carry no positive value is still
      // listed, only without stats of its own.
      if (row.Value <= 0) continue;
      steps.back().second.emplace_back(row.StatusType, row.Value);
      AddStat(reached.back().second, row.StatusType, row.Value);
    }

    for (const TableData_Companiontranscendence& row : _tables[TableData::CompanionTranscendenceTable]) transcendence.Add(row);
    // Orders this separate list before it is indexed, so the list no longer changes once
    // transcendenceByStat is made from it.
    transcendence.SortBy(&TableData_Companiontranscendence::Index);
    transcendenceByStat = RowIndex<TableData_Companiontranscendence>(transcendence, &TableData_Companiontranscendence::SetStatus);
    RequireLevels(settings, CompanionSettingType::CompanionMaxLevel);
  }

  // Stores the stats of one growth row under its companion. The emplace keeps the row that was
  // there and reports the clash, which becomes an error instead of a silent choice between two
  // rows.
  template <class Row>
  static void Add(std::unordered_map<int32_t, StatList>& _stats, const Row& _row) {
    if (!_stats.emplace(_row.ID, StatsOf(_row)).second) throw BadInput("two rows for the growth of companion " + std::to_string(_row.ID));
  }

  RowIndex<TableData_Companionawaken> awakens;
  std::unordered_map<int32_t, SkillLevels> skills, maxSkills;
  std::unordered_map<CompanionSkillType, int32_t> unlocks;
  std::unordered_map<int32_t, StatList> awakenStats, levelStats;
  Settings<CompanionSettingType> settings;
  RowIndex<TableData_Companionlove> loves;
  RowIndex<TableData_Companiongift> gifts;
  RowGroups<TableData_Companionprofile> profiles;
  // Both hold the same levels at the same places: steps has what one level adds, reached the sum
  // up to and including it.
  std::vector<std::pair<int32_t, StatList>> steps, reached;  // by friendship, lowest first
  RowList<TableData_Companiontranscendence> transcendence;
  RowIndex<TableData_Companiontranscendence> transcendenceByStat;
};
const IndexStep<CompanionIndex> index("companions");
// Lives as long as the program, so the friendship functions can return a reference to it when
// there is nothing to give.
const StatList NoStats;
}

namespace TableManager {
const RowList<TableData_Companionawaken>& Companion::GetCompanionAwakenList() { return Tables()[TableData::CompanionAwakenTable]; }
RowPtr<TableData_Companionawaken> Companion::GetCompanionAwakeTable(int32_t _awaken) { return index->awakens.Find(_awaken); }
// The two numbers are added to form the key, so awakening 3 with offset 1 reads what awakening 4
// adds.
const SkillLevels& Companion::GetCompanionSkills(int32_t _awake, int32_t _offset) { return FindOrNone(index->skills, _awake + _offset); }
const SkillLevels& Companion::GetCompanionSkillMaxLevels(int32_t _awake, int32_t _offset) {
  return FindOrNone(index->maxSkills, _awake + _offset);
}
// With the largest number as the answer for an unknown skill, a test whether an awakening has
// reached the unlock fails without a special case, short of that number itself.
int32_t Companion::GetCompanionSkillUnlockAwaken(CompanionSkillType _skillType) {
  const auto found = index->unlocks.find(_skillType);
  return found == index->unlocks.end() ? std::numeric_limits<int32_t>::max() : found->second;
}
const StatList& Companion::GetCompanionLevelGrowStatus(int32_t _id) { return FindOrNone(index->levelStats, _id); }
const StatList& Companion::GetCompanionAwakenGrowStatus(int32_t _id) { return FindOrNone(index->awakenStats, _id); }

const std::string& Companion::GetSettingValue(CompanionSettingType _key) { return index->settings.Text(_key); }
int32_t Companion::GetSettingValueInt(CompanionSettingType _key) { return index->settings.Int(_key); }
double Companion::GetSettingValueDouble(CompanionSettingType _key) { return index->settings.Double(_key); }
// The price belongs to the level being bought, hence the extra 1: level 4 with offset 2 pays for
// the step from 6 to 7. Ramp gives the share for that level and the companion's own
// CompanionMaxLevelGoods scales it. The id must belong to an enabled character, since its row is
// read straight away.
BigInteger Companion::GetUpgradeCost(int32_t _id, int32_t _level, int32_t _offset) {
  const double ratio = Ramp(GetSettingValueDouble(CompanionSettingType::CompanionLevelGoodsBasic),
                            GetSettingValueInt(CompanionSettingType::CompanionMaxLevel), _level + _offset + 1);
  return WholePrice(ratio, static_cast<double>(Actor::FindPlayerCharacterWithID(_id)->CompanionMaxLevelGoods));
}

const RowList<TableData_Friendshiplevel>& Companion::GetFriendshipList() { return Tables()[TableData::FriendshipLevelTable]; }
const std::vector<std::pair<int32_t, StatList>>& Companion::GetFriendShipLevelStatusDics() { return index->steps; }
// The comparison is strict and the rows ascend, so with steps at 10 and 20 a level of 10 yields a
// row of step 20.
RowPtr<TableData_Friendshiplevel> Companion::GetFriendShipLevelTable(int32_t _friendshipLevel) {
  for (const TableData_Friendshiplevel& row : GetFriendshipList())
    if (row.TotalLevel > _friendshipLevel) return &row;
  return {};
}
// Answers only for a level that is itself a step; with steps at 10 and 20, level 15 gets no stats
// here.
const StatList& Companion::GetFriendShipLevelStatus(int32_t _friendshipLevel) {
  for (const auto& [level, stats] : index->steps)
    if (level == _friendshipLevel) return stats;
  return NoStats;
}
// Keeps the last step not above the level, which is the highest because the steps ascend. With
// steps at 10 and 20, level 15 gets the total of step 10, and level 5 gets no stats.
const StatList& Companion::GetFriendShipLevelStatusAll(int32_t _friendshipLevel) {
  const StatList* all = &NoStats;
  for (const auto& [level, stats] : index->reached)
    if (level <= _friendshipLevel) all = &stats;
  return *all;
}
const RowList<TableData_Companionlove>& Companion::GetCompanionLoveList() { return Tables()[TableData::CompanionLoveTable]; }
RowPtr<TableData_Companionlove> Companion::GetCompanionLove(int32_t _level) { return index->loves.Find(_level); }
const RowList<TableData_Companiongift>& Companion::GetCompanionGiftList() { return Tables()[TableData::CompanionGiftTable]; }
RowPtr<TableData_Companiongift> Companion::GetCompanionGift(int32_t _id) { return index->gifts.Find(_id); }
const RowList<TableData_Companionprofile>& Companion::GetCompanionProfileDics(int32_t _companionID) {
  return index->profiles.Find(_companionID);
}

// The type picks both the column and the place in it: the two passive skills share one column, at
// places 0 and 1. Types outside the four cases throw.
int32_t Companion::GetCharacterSkillIndex(const TableData_Playercharacter& _table, CompanionSkillType _skillType) {
  const auto entry = [](const std::string& _skills, size_t _place) {
    const std::vector<std::string_view> parts = Cells::Split(_skills, SPLIT_DELIMITER);
    // A missing or empty place is caught before the cell is parsed, because the first id is taken
    // from the result without a further test.
    return _place < parts.size() && !parts[_place].empty() ? Cells::Ids(parts[_place])[0] : -1;
  };
  switch (_skillType) {
    case CompanionSkillType::DefaultSkill: return entry(_table.DefaultSkills, 0);
    case CompanionSkillType::PassiveSkill1: return entry(_table.PassiveSkills, 0);
    case CompanionSkillType::PassiveSkill2: return entry(_table.PassiveSkills, 1);
    case CompanionSkillType::ActiveSkill: return entry(_table.ActiveSkills, 0);
    default: throw std::invalid_argument("companions have no skill " + ToText(_skillType));
  }
}

const RowList<TableData_Companiontranscendence>& Companion::GetCompanionTranscendenceList() { return index->transcendence; }
RowPtr<TableData_Companiontranscendence> Companion::GetCompanionTranscendenceWithStatusType(StatusType _type) {
  return index->transcendenceByStat.Find(_type);
}
// The price grows in a straight line: 3 levels at a value of 50 come to 150. The product is formed
// as a double, so it cannot overflow an int32_t before TruncToInt32 sees it. The stat must have a
// transcendence row.
std::pair<CurrencyType, int32_t> Companion::GetCompanionTranscendenceRequireCost(StatusType _statusType, int32_t _level) {
  const RowPtr<TableData_Companiontranscendence> row = GetCompanionTranscendenceWithStatusType(_statusType);
  return {row->RequireCurrency, TruncToInt32(static_cast<double>(_level) * row->StatusCurrencyValue)};  // too dear, never negative
}
}
