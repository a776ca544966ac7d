#pragma once
#include "balance/enums.hpp"
#include "net/protocol/chunk_bigint.hpp"
#include "net/protocol/enums.hpp"

// What a player has grown, as the server keeps it and tells it. Names travel as they stand here, odd ones included.
namespace Share::Define {

using Levels = std::map<StatusType, int32_t>;

RECORD(SCharacter, Record,
  (int32_t, lv) (Levels, statuslv) (std::map<EquipmentType, int32_t>, equipids) (Levels, enchantlv) (int32_t, overleaplv));

RECORD(AbPlayerItem, Record, (int32_t, tableid) (int32_t, amount));
RECORD(SEquip, AbPlayerItem,
  (int32_t, lv) (int32_t, awaken)
  (int32_t, shold)    // its special effect: row from 1, 0 for none
  (int32_t, mhold));  // its bonus for the full level: 1 when active
RECORD(SCompanionGift, AbPlayerItem);

RECORD(SSkillMini, Record, (int32_t, tableid) (int32_t, lv) (int32_t, awaken));
RECORD(SSkill, SSkillMini, (int32_t, amount));
RECORD(SCompanionMini, Record, (int32_t, tableid) (int32_t, lv) (int32_t, awaken) (Levels, transcendence));
RECORD(SCompanion, SCompanionMini, (int32_t, amount) (int32_t, lovep));

RECORD(SRandOption, Record, (int32_t, tableid) (int32_t, lv));
RECORD(SRandOptionWithLock, Record, (int32_t, tableid) (int32_t, lv) (bool, locked));
RECORD(SManaStoneMini, Record, (int32_t, manastoneid) (int32_t, tableid) (int32_t, lv) (List<SRandOption>, options));
RECORD(SManaStone, SManaStoneMini, (bool, locked) (bool, favorite));

RECORD(SRelic, Record, (int32_t, tableid) (int32_t, lv));
RECORD(SJewel, Record, (int32_t, tableid) (int32_t, lv) (int32_t, rank));
RECORD(SConstellation, Record, (int32_t, tableid) (int32_t, star) (int32_t, lv));
RECORD(SProficiencyData, Record, (std::map<int32_t, int32_t>, levels));
RECORD(SProficiencyItem, Record, (int32_t, proficiencyid) (int32_t, lv));
RECORD(SHoldingSkinData, Record, (List<int32_t>, skinids));

// Presets. "contents" is the number of the ContentsType they are for.
RECORD(SSkillPresetDataItem, Record, (int32_t, style) (List<int32_t>, tableids));
RECORD(SSkillPresetData, Record, (int32_t, contents) (int32_t, slot) (List<SSkillPresetDataItem>, items));
RECORD(SManastonePresetData, Record, (int32_t, contents) (int32_t, slot) (List<int32_t>, items));
RECORD(SCompanionPresetData, Record, (int32_t, contents) (List<int32_t>, items));
RECORD(SAwakePowerPresetData, Record, (int32_t, slot) (List<SRandOptionWithLock>, items));
RECORD(SCommonPresetIndexData, Record,
  (int32_t, contents)
  (int32_t, item)   // PresetItemType
  (int32_t, slot));
RECORD(SPreset, Record,
  (List<SSkillPresetData>, skill) (List<SCompanionPresetData>, companion) (List<SManastonePresetData>, manastone)
  (List<SAwakePowerPresetData>, awakepower) (List<SCommonPresetIndexData>, index));
RECORD(SJoinContentsPreset, Record,  // what a player enters a battle with
  (ContentsType, contentstype) (std::map<PresetItemType, int32_t>, presetindex) (bool, styleauto) (bool, skillauto)
  (StyleType, startstyle));

}  // namespace Share::Define
