#pragma once
#include "net/protocol/battle_states.hpp"
#include "net/protocol/operation.hpp"
#include "net/protocol/player_states.hpp"

// Stages, world boss, season and duels; dungeon_requests.hpp has the dungeons. "playdata" is the record of the fight, "joinpreset"
// what it is entered with; "notcounted" says that the server does not believe a victory.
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
