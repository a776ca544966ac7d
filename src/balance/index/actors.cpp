/*
 * Answers queries about characters, monsters, sounds and projectiles from lookups made out of the
 * balance tables. ActorIndex strikes the disabled player rows from the table itself, so the player
 * list, the companions and the search by id agree on who exists. Searches by id go through an
 * index, while those by skeleton name walk a list. The weighted draw at the end works on its
 * argument alone.
 */
#include "balance/index/actors.hpp"

#include "balance/index/index_step.hpp"
#include "base/any_random.hpp"

#include <numeric>

namespace {
struct ActorIndex {
  explicit ActorIndex(TableGroup& _tables) : players(_tables[TableData::PlayerCharacterTable]) {
    // This has to come first, since the companions and the id lookup below are made from what is
    // left. It edits the table's own list, so later readers of that table miss the disabled rows
    // too.
    players.RemoveIf([](const TableData_Playercharacter& _row) { return !_row.Enable; });
    playerById = RowIndex<TableData_Playercharacter>(players, &TableData_Playercharacter::ID);
    for (const TableData_Playercharacter& row : players)
      if (row.UnitType == UnitType::Companion) companions.Add(row);
    monsterById = RowIndex<TableData_Monstercharacter>(_tables[TableData::MonsterCharacterTable], &TableData_Monstercharacter::ID);
    soundById = RowIndex<TableData_Soundeffectlist>(_tables[TableData::SoundEffectListTable], &TableData_Soundeffectlist::ID);
    projectileById = RowIndex<TableData_Projectile>(_tables[TableData::ProjectileTable], &TableData_Projectile::ID);
  }

  // Refers to the list inside the TableGroup, so the tables must outlive this index.
  RowList<TableData_Playercharacter>& players;
  RowList<TableData_Playercharacter> companions;
  RowIndex<TableData_Playercharacter> playerById;
  RowIndex<TableData_Monstercharacter> monsterById;
  RowIndex<TableData_Soundeffectlist> soundById;
  RowIndex<TableData_Projectile> projectileById;
};
const IndexStep<ActorIndex> index("actors");

// Gives the first match in list order if several rows share a skeleton, and an empty pointer if
// none has it.
template <class Row>
RowPtr<Row> WithSkeleton(const RowList<Row>& _rows, const std::string& _name) {
  for (const Row& row : _rows)
    if (row.SkeletonName == _name) return &row;
  return {};
}
}

namespace TableManager {
const RowList<TableData_Playercharacter>& Actor::GetPlayerCharacterList() { return index->players; }
const RowList<TableData_Playercharacter>& Actor::GetCompanionCharacterList() { return index->companions; }
RowPtr<TableData_Playercharacter> Actor::FindPlayerCharacterWithID(int32_t _id) { return index->playerById.Find(_id); }
RowPtr<TableData_Playercharacter> Actor::FindPlayerCharacterWithSkeletonName(const std::string& _name) {
  return WithSkeleton(index->players, _name);
}
const RowList<TableData_Monstercharacter>& Actor::GetMonsterCharacterList() { return Tables()[TableData::MonsterCharacterTable]; }
RowPtr<TableData_Monstercharacter> Actor::FindMonsterCharacterWithID(int32_t _id) { return index->monsterById.Find(_id); }
RowPtr<TableData_Monstercharacter> Actor::FindMonsterCharacterWithSkeletonName(const std::string& _name) {
  return WithSkeleton(GetMonsterCharacterList(), _name);
}

RowPtr<TableData_Projectile> Battle::FindProjectileData(int32_t _id) { return index->projectileById.Find(_id); }

const RowList<TableData_Soundeffectlist>& Sound::GetSoundEffectList() { return Tables()[TableData::SoundEffectListTable]; }
RowPtr<TableData_Soundeffectlist> Sound::FindSoundDetailWithID(int32_t _id) { return index->soundById.Find(_id); }

// Takes each weight off the draw until nothing is left. With weights 20, 30 and 50, a draw of 45
// falls to 25 and then to -5, so the answer is place 1. A weight of zero takes nothing off and is
// passed over.
int32_t Sound::GetPercentListIndex(const List<int32_t>& _percentList) {
  const int32_t sum = std::accumulate(_percentList.begin(), _percentList.end(), 0);
  // An empty list ends here too, before Range is asked for a number between 1 and 0.
  if (sum <= 0) return -1;
  int32_t drawn = AnyRandom::Shared().Range(1, sum);
  for (size_t place = 0; place < _percentList.size(); place++)
    if ((drawn -= _percentList[place]) <= 0) return static_cast<int32_t>(place);
  return -1;
}
}
