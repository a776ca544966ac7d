#pragma once
#include "base/date_time.hpp"
#include "net/protocol/reward_bag.hpp"

// Stages, dungeons, world boss and duels: how far a player has come.
namespace Share::Define {

RECORD(SStage, Record, (int32_t, curstageid) (int32_t, clearstageid) (int32_t, randomseed) (int32_t, killcount) (int32_t, onlinesec));
RECORD(SGenArgs, Record, (int32_t, baseseed) (int32_t, killcount) (int32_t, seconds));

// What the server made of the kills that a request reported.
RECORD(SRewardBonusStatus, Record, (double, GetExp) (double, GetGold));
RECORD(SHuntResult, Record,
  (DateTime, now) (int32_t, baseseed) (int32_t, addkill) (SProperty, killreward) (SProperty, killrewarda)
  (SRewardBonusStatus, rewardbonus) (int32_t, hottimeincr));

RECORD(SGainTrial, Record, (SProperty, gainkill) (SProperty, gainclear));
RECORD(SGrowDungeon, Record, (int32_t, killcount) (int32_t, maxscore) (DateTime, cleartime) (int32_t, maxstep));
RECORD(SGrowDungeonAchievementReward, Record, (int32_t, tableid));
RECORD(SSeasonDungeon, Record,
  (int32_t, curseason) (int32_t, curstageid) (int32_t, clearstageid) (int32_t, openstageid) (int64_t, accruecost)
  (int32_t, bufflevel) (int32_t, randomseed) (DateTime, begintime));
RECORD(SSeasonBuff, Record, (int32_t, tableid) (int32_t, level));
RECORD(SGMSeasonDungeon, Record, (DateTime, starttime) (DateTime, endtime));
RECORD(SBossBattle, Record,
  (int32_t, clearstageid) (int32_t, curstageid) (int32_t, bossgrade) (SChunkBigint, bosshighscore) (int32_t, randomseed)
  (int32_t, rankposition) (DateTime, endtime));
RECORD(SPlayervsplayer, Record,
  (int32_t, rerollcnt) (int32_t, rankposition) (SChunkBigint, rankpoint) (int32_t, chargecnt) (DateTime, endtime));

}  // namespace Share::Define
