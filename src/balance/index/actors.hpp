/*
 * Declares the lookups for characters, projectiles and sounds. Lists come back as references and
 * single rows as a RowPtr that is empty when nothing matches, so test it before reading a row.
 */
#pragma once
#include "balance/character_tables.hpp"
#include "balance/index/row_index.hpp"
#include "balance/skill_tables.hpp"

namespace TableManager::Actor {
const RowList<TableData_Playercharacter>& GetPlayerCharacterList();  // hero and companions, those that are switched on
// Drawn from the enabled player rows only, so a companion that is switched off is missing here as
// well.
const RowList<TableData_Playercharacter>& GetCompanionCharacterList();
RowPtr<TableData_Playercharacter> FindPlayerCharacterWithID(int32_t _id);
RowPtr<TableData_Playercharacter> FindPlayerCharacterWithSkeletonName(const std::string& _name);
const RowList<TableData_Monstercharacter>& GetMonsterCharacterList();
RowPtr<TableData_Monstercharacter> FindMonsterCharacterWithID(int32_t _id);
// Several monsters may share a skeleton; the first in the table wins.
RowPtr<TableData_Monstercharacter> FindMonsterCharacterWithSkeletonName(const std::string& _name);
}

namespace TableManager::Battle {
RowPtr<TableData_Projectile> FindProjectileData(int32_t _id);
}

namespace TableManager::Sound {
const RowList<TableData_Soundeffectlist>& GetSoundEffectList();
RowPtr<TableData_Soundeffectlist> FindSoundDetailWithID(int32_t _id);
int32_t GetPercentListIndex(const List<int32_t>& _percentList);  // a place drawn by its weight, for looks and sounds; -1 for none
}
