/*
 * Declares the growth operations as groups of three: the request record, the reply record and the
 * OPERATION that ties both to a path. Its arguments are the operation's own name, the
 * ProtocolType, the ProtocolSubType, the request and the reply, so Skill_LevelUp posts
 * ReqSkillLevelUp to /Skill/LevelUp and is answered with ResSkillLevelUp. Replies under Character
 * build on IResponseCommon, the others here on IResponseCommonV2, so keep the base when copying a
 * group. Lists inside a request go as text in one string, while replies carry real lists.
 */
#pragma once
#include "net/protocol/operation.hpp"

// Growth: the client has applied most of it already and tells the new level or step.
namespace Share::Define {

// The level is the one reached, not the steps taken: going from 12 to 15 sends 15.
RECORD(ReqCharacterLevelUp, IRequestCommonV2, (int32_t, charid) (int32_t, lv));
RECORD(ResCharacterLevelUp, IResponseCommon, (Currencies, currency) (SProperty, gain) (SCharacter, character));
// The operation's name and the path may differ: this one is called LevelUpgrade but goes to
// /Character/LevelUp.
OPERATION(Character_LevelUpgrade, Character, LevelUp, ReqCharacterLevelUp, ResCharacterLevelUp);
// Statuses have a level each, so the type says which entry of statuslv the new level is for.
RECORD(ReqCharacterStatusUp, IRequestCommonV2, (int32_t, charid) (StatusType, type) (int32_t, lv));
RECORD(ResCharacterStatusUp, IResponseCommon, (Currencies, currency) (SCharacter, character));
OPERATION(Character_StatusUpgrade, Character, StatusUp, ReqCharacterStatusUp, ResCharacterStatusUp);
// The request names no place for the item, though SCharacter keeps equipids by EquipmentType. The
// character in the reply shows where it went.
RECORD(ReqCharacterEquip, IRequestCommonV2, (int32_t, charid) (int32_t, equipid));
RECORD(ResCharacterEquip, IResponseCommon, (SCharacter, character));
OPERATION(Character_Equip, Character, Equip, ReqCharacterEquip, ResCharacterEquip);
// Unlocking has no level to tell, and the reply brings no currency, unlike that of StatusUp.
RECORD(ReqCharacterStatusUnlock, IRequestCommonV2, (int32_t, charid) (StatusType, type));
RECORD(ResCharacterStatusUnlock, IResponseCommon, (SCharacter, character));
OPERATION(Character_StatusUnlock, Character, StatusUnlock, ReqCharacterStatusUnlock, ResCharacterStatusUnlock);
// Unlike the level and status requests this one names no character, but the reply still holds a
// whole SCharacter with its overleaplv.
RECORD(ReqCharacterOverleapUp, IRequestCommonV2, (int32_t, lv));
RECORD(ResCharacterOverleapUp, IResponseCommon, (SCharacter, character));
OPERATION(Character_OverleapUp, Character, OverleapUp, ReqCharacterOverleapUp, ResCharacterOverleapUp);
// Activating names just the status, while EnchantUp below also tells the level reached. Both
// replies bring the currency and the character with its enchantlv.
RECORD(ReqCharacterEnchantActivate, IRequestCommonV2, (StatusType, type));
RECORD(ResCharacterEnchantActivate, IResponseCommon, (Currencies, currency) (SCharacter, character));
OPERATION(Character_EnchantActivate, Character, EnchantActivate, ReqCharacterEnchantActivate, ResCharacterEnchantActivate);
RECORD(ReqCharacterEnchantUp, IRequestCommonV2, (StatusType, type) (int32_t, lv));
RECORD(ResCharacterEnchantUp, IResponseCommon, (Currencies, currency) (SCharacter, character));
OPERATION(Character_EnchantUp, Character, EnchantUp, ReqCharacterEnchantUp, ResCharacterEnchantUp);

RECORD(ReqSkillLevelUp, IRequestCommonV2, (int32_t, skillid) (int32_t, lv));
// Adds no skill and no currency of its own, so the caller cannot refresh the skill from it and
// goes on with the level it sent.
RECORD(ResSkillLevelUp, IResponseCommonV2);
OPERATION(Skill_LevelUp, Skill, LevelUp, ReqSkillLevelUp, ResSkillLevelUp);
RECORD(ReqSkillAwakenUp, IRequestCommonV2, (int32_t, skillid) (int32_t, awaken));
RECORD(ResSkillAwakenUp, IResponseCommonV2);
// The operation says AwakeUp, the path AwakenUp. Equipment and companions do the same.
OPERATION(Skill_AwakeUp, Skill, AwakenUp, ReqSkillAwakenUp, ResSkillAwakenUp);
RECORD(ReqSkillDisassemble, IRequestCommonV2, (int32_t, skillid) (int32_t, count));
RECORD(ResSkillDisassemble, IResponseCommonV2);
OPERATION(Skill_Disassemble, Skill, Disassemble, ReqSkillDisassemble, ResSkillDisassemble);
// The items are one text, and SHelper_Encode::SkillPresetItems writes such a list: style 1 with
// skills 20 and 21, then style 2 with none, is "1,20,21;2".
RECORD(ReqSkillPreset, IRequestCommonV2, (int32_t, type) (int32_t, slot) (std::string, items));
// Does not send the preset back, unlike the replies for companions and mana stones.
RECORD(ResSkillPreset, IResponseCommonV2);
OPERATION(Skill_Preset, Skill, Preset, ReqSkillPreset, ResSkillPreset);

RECORD(ReqEquipLevelUp, IRequestCommonV2, (int32_t, equipid) (int32_t, lv));
RECORD(ResEquipLevelUp, IResponseCommonV2);
OPERATION(Equip_LevelUp, Equip, LevelUp, ReqEquipLevelUp, ResEquipLevelUp);
RECORD(ReqEquipAwakeUp, IRequestCommonV2, (int32_t, equipid) (int32_t, awaken));
// From awakening on, the equipment replies bring the changed piece, which the one for LevelUp does
// not.
RECORD(ResEquipAwakeUp, IResponseCommonV2, (SEquip, equip));
OPERATION(Equip_AwakeUp, Equip, AwakenUp, ReqEquipAwakeUp, ResEquipAwakeUp);
// Ids and counts travel as two separate texts, so only their order can tie a count to its id.
RECORD(ReqEquipCompose, IRequestCommonV2, (std::string, equipids) (std::string, counts));
RECORD(ResEquipCompose, IResponseCommonV2, (List<SEquip>, equips));
OPERATION(Equip_Compose, Equip, Compose, ReqEquipCompose, ResEquipCompose);
// The value is that of SEquip::shold, where rows begin at 1 and 0 means no effect.
RECORD(ReqEquipSpecialHoldUp, IRequestCommonV2, (int32_t, equipid) (int32_t, shold));
RECORD(ResEquipSpecialHoldUp, IResponseCommonV2, (SEquip, equip));
OPERATION(Equip_SpecialHoldUp, Equip, SpecialHoldUp, ReqEquipSpecialHoldUp, ResEquipSpecialHoldUp);
// Needs no value beside the id, since mhold is either active or not.
RECORD(ReqEquipMaxLevelHoldActivate, IRequestCommonV2, (int32_t, equipid));
RECORD(ResEquipMaxLevelHoldActivate, IResponseCommonV2, (SEquip, equip));
OPERATION(Equip_MaxLevelHoldActivate, Equip, MaxLevelHoldActivate, ReqEquipMaxLevelHoldActivate, ResEquipMaxLevelHoldActivate);

RECORD(ReqCompanionActivate, IRequestCommonV2, (int32_t, companionid));
RECORD(ResCompanionActivate, IResponseCommonV2, (SCompanion, companion));
OPERATION(Companion_Activate, Companion, Activate, ReqCompanionActivate, ResCompanionActivate);
RECORD(ReqCompanionLevelUp, IRequestCommonV2, (int32_t, companionid) (int32_t, lv));
// The friendship level stands beside the companion because SCompanion has no field for it. Take
// both, here and after a reset.
RECORD(ResCompanionLevelUp, IResponseCommonV2, (SCompanion, companion) (int32_t, friendshiplv));
OPERATION(Companion_LevelUp, Companion, LevelUp, ReqCompanionLevelUp, ResCompanionLevelUp);
// Sends no level: the caller learns the one after the reset from the companion in the reply.
RECORD(ReqCompanionLevelReset, IRequestCommonV2, (int32_t, companionid));
RECORD(ResCompanionLevelReset, IResponseCommonV2, (SCompanion, companion) (int32_t, friendshiplv));
OPERATION(Companion_LevelReset, Companion, LevelReset, ReqCompanionLevelReset, ResCompanionLevelReset);
RECORD(ReqCompanionAwakeUp, IRequestCommonV2, (int32_t, companionid) (int32_t, awaken));
RECORD(ResCompanionAwakeUp, IResponseCommonV2, (SCompanion, companion));
OPERATION(Companion_AwakeUp, Companion, AwakenUp, ReqCompanionAwakeUp, ResCompanionAwakeUp);
// Giving changes two things, so the reply brings both the companion and what is left as a
// SCompanionGift.
RECORD(ReqCompanionGift, IRequestCommonV2, (int32_t, companionid) (int32_t, giftid) (int32_t, amount));
RECORD(ResCompanionGift, IResponseCommonV2, (SCompanion, companion) (SCompanionGift, companiongift));
OPERATION(Companion_Gift, Companion, Gift, ReqCompanionGift, ResCompanionGift);
// Transcendence is a map of levels by status, so the request names the status, and the level
// counts for that one entry.
RECORD(ReqCompanionTranscendenceUp, IRequestCommonV2, (int32_t, companionid) (StatusType, statustype) (int32_t, lv));
RECORD(ResCompanionTranscendenceUp, IResponseCommonV2, (SCompanion, companion));
OPERATION(Companion_TranscendenceUp, Companion, TranscendenceUp, ReqCompanionTranscendenceUp, ResCompanionTranscendenceUp);
RECORD(ReqCompanionPreset, IRequestCommonV2, (int32_t, type) (int32_t, slot) (std::string, items));
// SCompanionPresetData has no slot, so the caller must remember which slot it asked for.
RECORD(ResCompanionPreset, IResponseCommonV2, (SCompanionPresetData, preset));
OPERATION(Companion_Preset, Companion, Preset, ReqCompanionPreset, ResCompanionPreset);

RECORD(ReqJewelLevelUp, IRequestCommonV2, (int32_t, jewelid) (int32_t, lv));
RECORD(ResJewelLevelUp, IResponseCommonV2, (Currencies, currency) (SJewel, jewel));
OPERATION(Jewel_LevelUp, Jewel, LevelUp, ReqJewelLevelUp, ResJewelLevelUp);
RECORD(ReqJewelRankUp, IRequestCommonV2, (int32_t, jewelid) (int32_t, rank));
// The flag stands apart from the result: a reply can be a success and still say that the rank did
// not rise. Read it before showing a rise.
RECORD(ResJewelRankUp, IResponseCommonV2, (Currencies, currency) (bool, rankup) (SJewel, jewel));
OPERATION(Jewel_RankUp, Jewel, RankUp, ReqJewelRankUp, ResJewelRankUp);

RECORD(ReqRelicGacha, IRequestCommonV2, (int32_t, total) (int32_t, count));
RECORD(ResRelicGacha, IResponseCommonV2, (Currencies, currency) (SProperty, gain) (List<SRelic>, relics));
OPERATION(Relic_Gacha, Relic, Gacha, ReqRelicGacha, ResRelicGacha);

// A mana stone is named by its own id, not by its tableid: SManaStoneMini carries both, and stones
// of one kind share the tableid.
RECORD(ReqManaStoneLevelUp, IRequestCommonV2, (int32_t, manastoneid) (int32_t, lv));
// The stone comes inside an SProperty here, not as a SManaStone.
RECORD(ResManaStoneLevelUp, IResponseCommonV2, (SProperty, manastone) (Currencies, currency));
OPERATION(ManaStone_LevelUp, ManaStone, LevelUp, ReqManaStoneLevelUp, ResManaStoneLevelUp);
// Sends the wanted state and not a switch, so the same request twice means the same. The lock of
// an awake power below works alike.
RECORD(ReqManaStoneFavorite, IRequestCommonV2, (int32_t, manastoneid) (bool, favorite));
RECORD(ResManaStoneFavorite, IResponseCommonV2, (SProperty, manastone));
OPERATION(ManaStone_Favorite, ManaStone, Favorite, ReqManaStoneFavorite, ResManaStoneFavorite);
RECORD(ReqManaStoneDisassemble, IRequestCommonV2, (std::string, manastoneids));
// Names the stones that are gone, so the client can remove just these from its own list.
RECORD(ResManaStoneDisassemble, IResponseCommonV2, (Currencies, currency) (SProperty, gain) (List<int32_t>, delmanastoneids));
OPERATION(ManaStone_Disassemble, ManaStone, Disassemble, ReqManaStoneDisassemble, ResManaStoneDisassemble);
RECORD(ReqManaStonePreset, IRequestCommonV2, (int32_t, type) (int32_t, slot) (std::string, items));
RECORD(ResManaStonePreset, IResponseCommonV2, (SManastonePresetData, preset));
OPERATION(ManaStone_Preset, ManaStone, Preset, ReqManaStonePreset, ResManaStonePreset);

// The slot picks the preset and the index one of the options in its items.
RECORD(ReqAwakePowerLock, IRequestCommonV2, (int32_t, slot) (int32_t, index) (bool, locked));
RECORD(ResAwakePowerLock, IResponseCommonV2, (SAwakePowerPresetData, preset));
OPERATION(AwakePower_Lock, AwakePower, Lock, ReqAwakePowerLock, ResAwakePowerLock);
// Only the slot goes out, no locks. The server can know them just from earlier AwakePower_Lock
// requests, so those have to come first, for RenewConfirmed as well.
RECORD(ReqAwakePowerRenewBasic, IRequestCommonV2, (int32_t, slot));
RECORD(ResAwakePowerRenewBasic, IResponseCommonV2, (Currencies, currency) (SAwakePowerPresetData, preset));
OPERATION(AwakePower_RenewBasic, AwakePower, RenewBasic, ReqAwakePowerRenewBasic, ResAwakePowerRenewBasic);
RECORD(ReqAwakePowerRenewConfirmed, IRequestCommonV2, (int32_t, slot));
RECORD(ResAwakePowerRenewConfirmed, IResponseCommonV2, (Currencies, currency) (SAwakePowerPresetData, preset));
OPERATION(AwakePower_RenewConfirmed, AwakePower, RenewConfirmed, ReqAwakePowerRenewConfirmed, ResAwakePowerRenewConfirmed);

// The three numbers have the same names as the fields of SConstellation, which comes back whole.
RECORD(ReqConstellationLevelUp, IRequestCommonV2, (int32_t, tableid) (int32_t, star) (int32_t, lv));
// As with jewels, the flag tells whether the level rose, apart from the result.
RECORD(ResConstellationLevelUp, IResponseCommonV2, (SConstellation, constellation) (bool, levelup));
OPERATION(Constellation_LevelUp, Constellation, LevelUp, ReqConstellationLevelUp, ResConstellationLevelUp);

RECORD(ReqProficiencyLevelUp, IRequestCommonV2, (int32_t, proficiencyid) (int32_t, lv));
// Brings the one changed entry and not the whole map of SProficiencyData, so it is to be merged
// into what the client holds.
RECORD(ResProficiencyLevelUp, IResponseCommonV2, (Currencies, currency) (SProficiencyItem, proficiencyitem));
OPERATION(Proficiency_LevelUp, Proficiency, LevelUp, ReqProficiencyLevelUp, ResProficiencyLevelUp);

// The item is the number of a PresetItemType, as in the index record of the reply: 1 selects for
// companions, 2 for mana stones.
RECORD(ReqPresetSelect, IRequestCommonV2, (int32_t, type) (int32_t, item) (int32_t, slot));
RECORD(ResPresetSelect, IResponseCommonV2, (SCommonPresetIndexData, pindex));
OPERATION(Preset_Select, Preset, Select, ReqPresetSelect, ResPresetSelect);

RECORD(ReqPlayerSetSkinId, IRequestCommonV2, (SkinType, skintype) (int32_t, skinid));
// One request changes one SkinType, but the reply states both skins, so the caller can take over
// the pair as it is.
RECORD(ResPlayerSetSkinId, IResponseCommonV2, (int32_t, weaponskinid) (int32_t, clothskinid));
OPERATION(Player_SetSkinId, Player, SetSkinId, ReqPlayerSetSkinId, ResPlayerSetSkinId);

}  // namespace Share::Define
