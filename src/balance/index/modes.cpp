#include "balance/index/modes.hpp"

#include "balance/dungeon_tables.hpp"
#include "balance/index/table_manager.hpp"
#include "balance/ranking_tables.hpp"
#include "balance/stage_tables.hpp"

#include <limits>

using namespace TableManager;

namespace {

template <class Row>
Monsters CrowdOf(const Row& _row) {
  Monsters crowd{.groups = _row.MonsterSpawnGroup};
  if constexpr (requires { _row.Level; }) crowd.level = _row.Level;
  if constexpr (requires { _row.HealthPointMultiplier; }) crowd.health = _row.HealthPointMultiplier;
  if constexpr (requires { _row.AttackMultiplier; }) crowd.attack = _row.AttackMultiplier;
  if constexpr (requires { _row.NormalAttackMultiplier; } &&
                !std::is_same_v<Row, TableData_Overleapdungeon>) {  // there the level says it all
    crowd.health = _row.NormalHealthPointMultiplier;
    crowd.attack = _row.NormalAttackMultiplier;
  }
  return crowd;
}

template <class Row>
FightRow Read(const Row& _row) {
  FightRow fight{.crowd = CrowdOf(_row), .boss = {}, .mostMonsters = std::numeric_limits<int32_t>::max()};
  if constexpr (requires { _row.BossLevel; })
    fight.boss = {_row.BossMonsterSpawnGroup, _row.BossLevel, _row.BossHealthPointMultiplier, _row.BossAttackMultiplier};
  if constexpr (requires { _row.MonsterMaxCount; }) fight.mostMonsters = _row.MonsterMaxCount;
  if constexpr (requires { _row.BackGround; }) fight.background = _row.BackGround;
  if constexpr (requires { _row.ClearReward; }) fight.clearReward = _row.ClearReward;
  if constexpr (requires { _row.FirstClearReward; }) fight.firstClearReward = _row.FirstClearReward;
  if constexpr (requires { _row.RecommendCombatPower; }) fight.power = _row.RecommendCombatPower;
  return fight;
}

template <const auto& table>
std::optional<FightRow> FindIn(int32_t _id) {
  for (const auto& row : Tables()[table])
    if (row.ID == _id) return Read(row);
  return {};
}
template <const auto& table>
std::vector<int32_t> IdsOf() {
  std::vector<int32_t> ids;
  for (const auto& row : Tables()[table]) ids.push_back(row.ID);
  return ids;
}

struct Mode {
  ContentsType type;
  const TableData::TableKey<TableData_Setting>& settings;
  std::optional<FightRow> (*find)(int32_t id);
  std::vector<int32_t> (*ids)();
};

#define MODE(type) \
  { ContentsType::type, TableData::type##FieldSettingTable, FindIn<TableData::type##Table>, IdsOf<TableData::type##Table> }
const Mode Modes[] = {
    MODE(Stage),
    MODE(Trial),
    MODE(BossBattle),
    MODE(SeasonDungeon),
    MODE(EquipmentDungeon),
    MODE(GrowDungeon),
    MODE(RelicDungeon),
    MODE(JewelDungeon),
    MODE(OverleapDungeon),
    MODE(CompanionDungeon),
    {ContentsType::PlayerVsPlayer, TableData::PVPFieldSettingTable, nullptr, nullptr},  // both sides are players
};
#undef MODE

const Mode* Find(ContentsType _type) {
  const auto mode = std::ranges::find(Modes, _type, &Mode::type);
  return mode == std::end(Modes) ? nullptr : mode;
}

}

std::optional<FightRow> TableManager::FindFight(ContentsType _mode, int32_t _id) {
  const Mode* mode = Find(_mode);
  return mode && mode->find ? mode->find(_id) : std::nullopt;
}
std::vector<int32_t> TableManager::FightsOf(ContentsType _mode) {
  const Mode* mode = Find(_mode);
  return mode && mode->ids ? mode->ids() : std::vector<int32_t>();
}
const TableData::TableKey<TableData_Setting>* TableManager::FieldSettingsOf(ContentsType _mode) {
  const Mode* mode = Find(_mode);
  return mode ? &mode->settings : nullptr;
}
