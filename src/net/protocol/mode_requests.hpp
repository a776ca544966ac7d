#pragma once
#include "net/protocol/battle_states.hpp"
#include "net/protocol/operation.hpp"
#include "net/protocol/player_states.hpp"

// Stages, dungeons, world boss and duels. "playdata" is the record of the fight, "joinpreset" what it is entered with;
// "notcounted" says that the server does not believe a victory.
namespace Share::Define {

RECORD(ReqStageEnter, IRequestCommonV2, (int32_t, stageid));
RECORD(ResStageEnter, IResponseCommonV2, (SStage, stage) (SGenArgs, genargs));
OPERATION(Stage_Enter, Stage, Enter, ReqStageEnter, ResStageEnter);

RECORD(ReqTrialBegin, IRequestCommonV2, (int32_t, stageid) (std::string, joinpreset));
RECORD(ResTrialBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(Trial_Begin, Trial, Begin, ReqTrialBegin, ResTrialBegin);
RECORD(ReqTrialFinish, IRequestCommon, (std::string, playdata) (int32_t, killcount) (bool, win));
RECORD(ResTrialFinish, IResponseCommonV1, (SStage, stage) (SGenArgs, genargs) (SGainTrial, br) (bool, notcounted));
OPERATION(Trial_Finish, Trial, Finish, ReqTrialFinish, ResTrialFinish);

RECORD(ReqBossBattleEnter, IRequestCommonV2);
RECORD(ResBossBattleEnter, IResponseCommonV2, (SBossBattle, sbossbattle));
OPERATION(BossBattle_Enter, BossBattle, Enter, ReqBossBattleEnter, ResBossBattleEnter);
RECORD(ReqBossBattleBegin, IRequestCommonV2, (int32_t, stageid) (std::string, joinpreset));
RECORD(ResBossBattleBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(BossBattle_Begin, BossBattle, Begin, ReqBossBattleBegin, ResBossBattleBegin);
RECORD(ReqBossBattleFinish, IRequestCommon, (std::string, playdata) (std::optional<SChunkBigint>, score) (SChunkBigint, point) (bool, win));
RECORD(ResBossBattleFinish, IResponseCommonV1, (SBossBattle, sbossbattle) (SStage, stage) (SGenArgs, genargs));
OPERATION(BossBattle_Finish, BossBattle, Finish, ReqBossBattleFinish, ResBossBattleFinish);

RECORD(ReqEquipDungeonBegin, IRequestCommonV2, (int32_t, stageid) (std::string, joinpreset));
RECORD(ResEquipDungeonBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(EquipDungeon_Begin, EquipDungeon, Begin, ReqEquipDungeonBegin, ResEquipDungeonBegin);
RECORD(ReqEquipDungeonFinish, IRequestCommon, (std::string, playdata) (bool, win));
RECORD(ResEquipDungeonFinish, IResponseCommonV1,
  (SStage, stage) (SGenArgs, genargs) (SProperty, firstgain) (SProperty, gain) (SEquipDungeon, equipdungeon)
  (AdmissionTicketType, tickettype) (int32_t, ticketcount) (bool, notcounted));
OPERATION(EquipDungeon_Finish, EquipDungeon, Finish, ReqEquipDungeonFinish, ResEquipDungeonFinish);
RECORD(ReqEquipDungeonSweep, IRequestCommonV2, (int32_t, stageid) (int32_t, count));
RECORD(ResEquipDungeonSweep, IResponseCommonV2, (SProperty, gain) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(EquipDungeon_Sweep, EquipDungeon, Sweep, ReqEquipDungeonSweep, ResEquipDungeonSweep);

RECORD(ReqRelicDungeonBegin, IRequestCommonV2, (int32_t, stageid) (std::string, joinpreset));
RECORD(ResRelicDungeonBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(RelicDungeon_Begin, RelicDungeon, Begin, ReqRelicDungeonBegin, ResRelicDungeonBegin);
RECORD(ReqRelicDungeonFinish, IRequestCommon, (std::string, playdata) (bool, win));
RECORD(ResRelicDungeonFinish, IResponseCommonV1,
  (SStage, stage) (SGenArgs, genargs) (SProperty, firstgain) (SProperty, gain) (SRelicDungeon, Relicdungeon)
  (AdmissionTicketType, tickettype) (int32_t, ticketcount) (bool, notcounted));
OPERATION(RelicDungeon_Finish, RelicDungeon, Finish, ReqRelicDungeonFinish, ResRelicDungeonFinish);
RECORD(ReqRelicDungeonSweep, IRequestCommonV2, (int32_t, stageid) (int32_t, count));
RECORD(ResRelicDungeonSweep, IResponseCommonV2, (SProperty, gain) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(RelicDungeon_Sweep, RelicDungeon, Sweep, ReqRelicDungeonSweep, ResRelicDungeonSweep);

RECORD(ReqJewelDungeonBegin, IRequestCommonV2, (int32_t, stageid) (std::string, joinpreset));
RECORD(ResJewelDungeonBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(JewelDungeon_Begin, JewelDungeon, Begin, ReqJewelDungeonBegin, ResJewelDungeonBegin);
RECORD(ReqJewelDungeonFinish, IRequestCommon, (std::string, playdata) (bool, win));
RECORD(ResJewelDungeonFinish, IResponseCommonV1,
  (SStage, stage) (SGenArgs, genargs) (SProperty, firstgain) (SProperty, gain) (SJewelDungeon, Jeweldungeon)
  (AdmissionTicketType, tickettype) (int32_t, ticketcount) (bool, notcounted));
OPERATION(JewelDungeon_Finish, JewelDungeon, Finish, ReqJewelDungeonFinish, ResJewelDungeonFinish);
RECORD(ReqJewelDungeonSweep, IRequestCommonV2, (int32_t, stageid) (int32_t, count));
RECORD(ResJewelDungeonSweep, IResponseCommonV2, (SProperty, gain) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(JewelDungeon_Sweep, JewelDungeon, Sweep, ReqJewelDungeonSweep, ResJewelDungeonSweep);

RECORD(ReqOverleapDungeonBegin, IRequestCommonV2, (int32_t, stageid) (std::string, joinpreset));
RECORD(ResOverleapDungeonBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(OverleapDungeon_Begin, OverleapDungeon, Begin, ReqOverleapDungeonBegin, ResOverleapDungeonBegin);
RECORD(ReqOverleapDungeonFinish, IRequestCommon, (std::string, playdata) (bool, win));
RECORD(ResOverleapDungeonFinish, IResponseCommonV1,
  (SStage, stage) (SGenArgs, genargs) (SProperty, firstgain) (SProperty, gain) (SOverleapDungeon, overleapdungeon)
  (AdmissionTicketType, tickettype) (int32_t, ticketcount) (bool, notcounted));
OPERATION(OverleapDungeon_Finish, OverleapDungeon, Finish, ReqOverleapDungeonFinish, ResOverleapDungeonFinish);
RECORD(ReqOverleapDungeonSweep, IRequestCommonV2, (int32_t, stageid) (int32_t, count));
RECORD(ResOverleapDungeonSweep, IResponseCommonV2, (SProperty, gain) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(OverleapDungeon_Sweep, OverleapDungeon, Sweep, ReqOverleapDungeonSweep, ResOverleapDungeonSweep);

RECORD(ReqCompanionDungeonBegin, IRequestCommonV2, (int32_t, stageid) (int32_t, companionid) (std::string, joinpreset));
RECORD(ResCompanionDungeonBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(CompanionDungeon_Begin, CompanionDungeon, Begin, ReqCompanionDungeonBegin, ResCompanionDungeonBegin);
RECORD(ReqCompanionDungeonFinish, IRequestCommon, (std::string, playdata) (bool, win));
RECORD(ResCompanionDungeonFinish, IResponseCommonV1,
  (SStage, stage) (SGenArgs, genargs) (SProperty, firstgain) (SProperty, gain) (SCompanionDungeon, companiondungeon)
  (AdmissionTicketType, tickettype) (int32_t, ticketcount) (bool, notcounted));
OPERATION(CompanionDungeon_Finish, CompanionDungeon, Finish, ReqCompanionDungeonFinish, ResCompanionDungeonFinish);
RECORD(ReqCompanionDungeonSweep, IRequestCommonV2, (int32_t, stageid) (int32_t, companionid) (int32_t, count));
RECORD(ResCompanionDungeonSweep, IResponseCommonV2, (SProperty, gain) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(CompanionDungeon_Sweep, CompanionDungeon, Sweep, ReqCompanionDungeonSweep, ResCompanionDungeonSweep);

RECORD(ReqGrowDungeonBegin, IRequestCommonV2, (std::string, joinpreset));
RECORD(ResGrowDungeonBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(GrowDungeon_Begin, GrowDungeon, Begin, ReqGrowDungeonBegin, ResGrowDungeonBegin);
RECORD(ReqGrowDungeonFinish, IRequestCommon, (std::string, playdata) (int32_t, killcount) (bool, win));
RECORD(ResGrowDungeonFinish, IResponseCommonV1,
  (SStage, stage) (SGenArgs, genargs) (SGrowDungeon, growdungeon) (SProperty, gain) (AdmissionTicketType, tickettype)
  (int32_t, ticketcount) (bool, notcounted));
OPERATION(GrowDungeon_Finish, GrowDungeon, Finish, ReqGrowDungeonFinish, ResGrowDungeonFinish);
RECORD(ReqGrowDungeonSweep, IRequestCommonV2, (int32_t, count));
RECORD(ResGrowDungeonSweep, IResponseCommonV2, (SProperty, gain) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(GrowDungeon_Sweep, GrowDungeon, Sweep, ReqGrowDungeonSweep, ResGrowDungeonSweep);
RECORD(ReqGrowDungeonAchievementReward, IRequestCommonV2, (int32_t, level));
RECORD(ResGrowDungeonAchievementReward, IResponseCommonV2, (SProperty, gain) (SGrowDungeonAchievementReward, growdungeonreward));
OPERATION(GrowDungeon_AchievementReward, GrowDungeon, AchievementReward, ReqGrowDungeonAchievementReward, ResGrowDungeonAchievementReward);

RECORD(ReqSeasonDungeonEnter, IRequestCommonV2);
RECORD(ResSeasonDungeonEnter, IResponseCommonV2,
  (SSeasonDungeon, seasondungeon) (List<SSeasonBuff>, seasonbuffs) (SGMSeasonDungeon, gmseasondungeon) (List<int32_t>, getablebuffids));
OPERATION(SeasonDungeon_Enter, SeasonDungeon, Enter, ReqSeasonDungeonEnter, ResSeasonDungeonEnter);
RECORD(ReqSeasonDungeonBegin, IRequestCommonV2, (int32_t, stageid) (std::string, joinpreset));
RECORD(ResSeasonDungeonBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(SeasonDungeon_Begin, SeasonDungeon, Begin, ReqSeasonDungeonBegin, ResSeasonDungeonBegin);
RECORD(ReqSeasonDungeonFinish, IRequestCommon, (std::string, playdata) (float, clearseconds) (bool, win));
RECORD(ResSeasonDungeonFinish, IResponseCommonV1,
  (SSeasonDungeon, sseaondungeon) (SProperty, gain) (SStage, stage) (SGenArgs, genargs) (AdmissionTicketType, tickettype)
  (int32_t, ticketcount) (bool, notcounted));
OPERATION(SeasonDungeon_Finish, SeasonDungeon, Finish, ReqSeasonDungeonFinish, ResSeasonDungeonFinish);
RECORD(ReqSeasonDungeonSweep, IRequestCommonV2, (int32_t, stageid) (int32_t, count));
RECORD(ResSeasonDungeonSweep, IResponseCommonV2, (SProperty, gain) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(SeasonDungeon_Sweep, SeasonDungeon, Sweep, ReqSeasonDungeonSweep, ResSeasonDungeonSweep);
RECORD(ReqSeasonDungeonLevelUp, IRequestCommonV2, (int32_t, tableid));
RECORD(ResSeasonDungeonLevelUp, IResponseCommonV2,
  (SSeasonDungeon, seasondungeon) (SSeasonBuff, seasonbuff) (List<int32_t>, getablebuffids));
OPERATION(SeasonDungeon_LevelUp, SeasonDungeon, LevelUp, ReqSeasonDungeonLevelUp, ResSeasonDungeonLevelUp);
RECORD(ReqSeasonDungeonReroll, IRequestCommonV2);
RECORD(ResSeasonDungeonReroll, IResponseCommonV2, (List<int32_t>, getablebuffids));
OPERATION(SeasonDungeon_Reroll, SeasonDungeon, Reroll, ReqSeasonDungeonReroll, ResSeasonDungeonReroll);

RECORD(ReqPlayervsplayerEnter, IRequestCommonV2);
RECORD(ResPlayervsplayerEnter, IResponseCommonV2, (List<SRank>, ranks) (std::optional<SRank>, myrank) (SPlayervsplayer, playervsplayer));
OPERATION(PVP_Enter, PlayerVsPlayer, Enter, ReqPlayervsplayerEnter, ResPlayervsplayerEnter);
RECORD(ReqPlayervsplayerChoice, IRequestCommonV2);
RECORD(ResPlayervsplayerChoice, IResponseCommonV2, (SVerifyPlayer, vsplayer) (std::string, vsnickname) (int64_t, vsplayerid));
OPERATION(PVP_Choice, PlayerVsPlayer, Choice, ReqPlayervsplayerChoice, ResPlayervsplayerChoice);
RECORD(ReqPlayervsplayerReroll, IRequestCommonV2, (int32_t, rerollcnt));
RECORD(ResPlayervsplayerReroll, IResponseCommonV2,
  (Currencies, currency) (SVerifyPlayer, vsplayer) (std::string, vsnickname) (int64_t, vsplayerid) (SPlayervsplayer, playervsplayer));
OPERATION(PVP_Reroll, PlayerVsPlayer, Reroll, ReqPlayervsplayerReroll, ResPlayervsplayerReroll);
RECORD(ReqPlayervsplayerTicketcharge, IRequestCommonV2, (int32_t, chargecnt));
RECORD(ResPlayervsplayerTicketcharge, IResponseCommonV2,
  (Currencies, currency) (SPlayervsplayer, playervsplayer) (AdmissionTicketType, tickettype) (int32_t, ticketcount));
OPERATION(PVP_Ticketcharge, PlayerVsPlayer, Ticketcharge, ReqPlayervsplayerTicketcharge, ResPlayervsplayerTicketcharge);
RECORD(ReqPlayervsplayerBegin, IRequestCommonV2, (std::string, joinpreset));
RECORD(ResPlayervsplayerBegin, IResponseCommonV2, (SGenArgs, genargs) (SVerifyPlayer, verifyplayer));
OPERATION(PVP_Begin, PlayerVsPlayer, Begin, ReqPlayervsplayerBegin, ResPlayervsplayerBegin);
RECORD(ReqPlayervsplayerFinish, IRequestCommon, (std::string, playdata) (bool, win));
RECORD(ResPlayervsplayerFinish, IResponseCommon,
  (SStage, stage) (SGenArgs, genargs) (SProperty, gain) (SPlayervsplayer, playervsplayer) (AdmissionTicketType, tickettype)
  (int32_t, ticketcount) (bool, notcounted));
OPERATION(PVP_Finish, PlayerVsPlayer, Finish, ReqPlayervsplayerFinish, ResPlayervsplayerFinish);

}  // namespace Share::Define
