#pragma once
#include "net/protocol/growth_states.hpp"

namespace Share::Define {

// What a player did in a battle. Together with the seed it plays the same battle again. Frames count from its start; lists
// of frames and of values belong together pair by pair.
RECORD(SVerifyReplayData, Record,
  (bool, isClear) (int32_t, randomSeed) (List<int32_t>, randomValues) (bool, init_AutoSkill) (bool, Init_AutoChangeStyle)
  (int32_t, Init_StyleType) (List<uint32_t>, frames_ChangeGameSpeed) (List<float>, gameSpeeds) (List<uint32_t>, frames_ChangePreset)
  (List<int32_t>, changePresets) (List<uint32_t>, frames_ChangeAutoSkill) (List<uint32_t>, frames_AutoChangeStyle)
  (List<uint32_t>, frames_ChangeStyle) (List<uint32_t>, frames_MoveStartStop) (List<float>, moveDirectionsX)
  (List<float>, moveDirectionsY) (List<uint32_t>, frames_SkillUse)
  (List<int32_t>, skillSlots)  // of the player character; from 5 on those of companions
  (List<uint32_t>, frames_SkillInput) (List<float>, skillPositionsX) (List<float>, skillPositionsY));
RECORD(SVerifyPlayData, Record,
  (SVerifyReplayData, replayData) (int32_t, killcount) (SChunkBigint, totalDamage) (SChunkBigint, totalDamaged) (float, playTime)
  (std::string, battlever));

// A player ready for battle: totals and skills as they were when it began.
using StatusTexts = std::map<StatusType, std::string>;  // whole numbers of any size, written with unit letters
using StatusRates = std::map<StatusType, double>;
RECORD(SVerifySkillData, Record, (int32_t, skillID) (int32_t, skillLevel));
RECORD(SVerifyPresetSkillData, SVerifySkillData, (int32_t, styleType) (int32_t, presetIndex) (int32_t, skillSlot));
RECORD(SVerifyCompanion, Record,
  (int32_t, unitID) (int32_t, slot) (List<SVerifySkillData>, skills) (StatusTexts, statusTotalNumber) (StatusRates, statusTotalDouble));
RECORD(SVerifyPlayer, Record,
  (int32_t, id) (int32_t, team) (List<SVerifyPresetSkillData>, presetSkills) (List<SVerifySkillData>, skills)
  (StatusTexts, statusTotalNumber) (StatusRates, statusTotalDouble) (List<SVerifyCompanion>, companions)
  (std::string, contentData)  // the season dungeon's buffs, as JSON
  (int32_t, startSkillPresetIndex) (StyleType, startStyle) (bool, startAutoSkill) (bool, startAutoStyle) (int32_t, weaponID)
  (int32_t, weaponSkinID) (int32_t, clothSkinID));

}  // namespace Share::Define
