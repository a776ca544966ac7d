#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// What the tables say of whatever is fought. A new mode is one row in modes.cpp.
namespace TableManager {

struct Monsters {
  List<int32_t> groups;    // one of these by chance, each time
  std::string level = {};  // "grade,level"
  float health = 1, attack = 1;
};

// A stage, a trial, a floor: one fight as the row of its mode tells it. What the mode does not know is empty.
struct FightRow {
  Monsters crowd, boss;
  int32_t mostMonsters;  // nobody comes while there are so many
  std::string background = {};
  List<int32_t> clearReward = {}, firstClearReward = {};
  std::string power = {};  // what it takes
};

std::optional<FightRow> FindFight(ContentsType _mode, int32_t _id);
std::vector<int32_t> FightsOf(ContentsType _mode);                                  // their ids, in order
const TableData::TableKey<TableData_Setting>* FieldSettingsOf(ContentsType _mode);  // null for what is not fought

}
