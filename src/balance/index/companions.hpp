#pragma once
#include "balance/character_tables.hpp"
#include "balance/companion_tables.hpp"
#include "balance/index/row_index.hpp"
#include "balance/index/stat_list.hpp"
#include "base/big_integer.hpp"
#include "base/ordered_map.hpp"

using SkillLevels = OrderedMap<CompanionSkillType, int32_t>;

namespace TableManager::Companion {
const RowList<TableData_Companionawaken>& GetCompanionAwakenList();
RowPtr<TableData_Companionawaken> GetCompanionAwakeTable(int32_t _awaken);
const SkillLevels& GetCompanionSkills(int32_t _awake, int32_t _offset);          // what this awakening adds
const SkillLevels& GetCompanionSkillMaxLevels(int32_t _awake, int32_t _offset);  // what all up to it have added
int32_t GetCompanionSkillUnlockAwaken(CompanionSkillType _skillType);            // the largest number for a skill that never opens
const StatList& GetCompanionLevelGrowStatus(int32_t _id);                        // at the highest level
const StatList& GetCompanionAwakenGrowStatus(int32_t _id);

const std::string& GetSettingValue(CompanionSettingType _key);
int32_t GetSettingValueInt(CompanionSettingType _key);
double GetSettingValueDouble(CompanionSettingType _key);
BigInteger GetUpgradeCost(int32_t _id, int32_t _level, int32_t _offset);  // from level + offset to the next

const RowList<TableData_Friendshiplevel>& GetFriendshipList();
const std::vector<std::pair<int32_t, StatList>>& GetFriendShipLevelStatusDics();      // what each step of friendship brings
RowPtr<TableData_Friendshiplevel> GetFriendShipLevelTable(int32_t _friendshipLevel);  // one of the next step, none after the last
const StatList& GetFriendShipLevelStatus(int32_t _friendshipLevel);
const StatList& GetFriendShipLevelStatusAll(int32_t _friendshipLevel);  // of all steps reached
const RowList<TableData_Companionlove>& GetCompanionLoveList();
RowPtr<TableData_Companionlove> GetCompanionLove(int32_t _level);
const RowList<TableData_Companiongift>& GetCompanionGiftList();
RowPtr<TableData_Companiongift> GetCompanionGift(int32_t _id);
const RowList<TableData_Companionprofile>& GetCompanionProfileDics(int32_t _companionID);
int32_t GetCharacterSkillIndex(const TableData_Playercharacter& _table, CompanionSkillType _skillType);  // the skill's id, -1 for none

const RowList<TableData_Companiontranscendence>& GetCompanionTranscendenceList();
RowPtr<TableData_Companiontranscendence> GetCompanionTranscendenceWithStatusType(StatusType _type);
std::pair<CurrencyType, int32_t> GetCompanionTranscendenceRequireCost(StatusType _statusType, int32_t _level);  // of so many levels
}
