#pragma once
#include "growth/rules/growth_state.hpp"
#include "net/protocol/dungeon_requests.hpp"

namespace Server {

// The last answer a player got, for the case that it got lost on the way: the request comes again under its number.
// One is enough, since a client has one request under way at a time.
RECORD(LastAnswer, Record, (std::string, run) (int64_t, count) (std::string, variant) (std::string, body));
RECORD(Session, Record,
  (std::string, token) (bool, isloaded)
  (int64_t, disguise)      // an administrator plays a copy of this player, which is not kept; 0: himself
  (int32_t, delay)         // milliseconds that answers wait, as over a bad line
  (DateTime, lastcontact)  // last request of a loaded game: time away counts from here
  (DateTime, settledat) (double, killroom)  // kills are paid up to then; how many more there can have been
  (DateTime, syncedat)                      // the game has seen all boosts out that ended before
  (std::optional<SChunkBigint>, saidpower)  // by an administrator, for the board
  (SHottime, hottime)                       // that the game knows of
  (LastAnswer, last));
RECORD(Absence, Record,
  (int32_t, minutes) (int32_t, longerby)  // not yet paid; minutes beyond the usual limit
  (SProperty, adbonus) (int32_t, adkills)  // for whoever watches a film
  (DateTime, adsince) (int32_t, adminutes));  // when it was offered, and for which time away
RECORD(Chat, Record, (LanguageCode, language) (int32_t, channel) (List<int64_t>, blocked));

RECORD(QuestProgress, Record, (int32_t, step) (int64_t, since));  // what its present step had counted when it began

RECORD(PassRun, Record,  // steps whose rewards are taken; the others count from the tally of the pass's start
  (std::map<std::string, int64_t>, since) (List<int32_t>, free) (List<int32_t>, second) (bool, ispaid));

RECORD(DailyParcels, Record,  // what was bought and comes day by day
  (int32_t, id) (bool, isoffer) (int32_t, count) (int32_t, daysleft) (DateTime, lastday));

RECORD(TakenTask, Record, (int32_t, tab) (int32_t, task));
RECORD(QuestEventRun, Record,  // an event as long as it runs; its tasks count from the tally of then
  (int32_t, id) (DateTime, start) (std::map<std::string, int64_t>, since) (List<TakenTask>, taken)
  (int32_t, opentabs)                                                 // that the game knows of
  (DateTime, end) (bool, isover) (std::map<std::string, int64_t>, atend));  // the tally of its end, once more was counted

RECORD(Fight, Record,  // the one that is under way; mode None: none is
  (ContentsType, mode) (int32_t, floor) (int32_t, rewardseed) (DateTime, begin) (std::string, attack)
  (int32_t, period)     // the season or week it belongs to
  (int64_t, opponent));  // in a duel

constexpr int32_t StartPoints = 1000;  // of duels, in each week

RECORD(Duels, Record,
  (int32_t, week) (int32_t, points)  // those of an older week no longer count
  (int32_t, fought)                  // this week
  (int32_t, foughtever) (int32_t, losses)  // in a row
  (int32_t, rerolls) (int32_t, charges)    // today
  (int64_t, opponent)                      // who waits; 0: nobody
  (List<int64_t>, last)                    // the last three
  (std::string, entry));  // the sets he last entered with

RECORD(UsedCoupons, Record, (List<std::string>, serials) (int32_t, wrongtries) (DateTime, wrongsince));

// Everything the server knows of a player: what has grown, and the rest. Each field is saved as a record of its own.
RECORD(PlayerState, Climbs<GrowthState>,
  (Session, session) (Absence, absence) (Chat, chat)
  (DateTime, day)                           // the date the player is in
  (std::map<std::string, int64_t>, tally)  // what quests count; never goes down
  (std::map<std::string, int64_t>, sinceday) (std::map<std::string, int64_t>, sinceweek)  // the tally when they began
  (int32_t, guide) (std::map<std::string, QuestProgress>, quests)                         // the last guide quest that is done
  (SGenArgs, genargs) (SGrowDungeon, growdungeon) (List<SGrowDungeonAchievementReward>, growdungeonreward)
  (SSeasonDungeon, seasondungeon) (List<SSeasonBuff>, seasonbuffs) (List<int32_t>, seasonoffer)  // row ids of buffs, -1 for none
  (int32_t, bossweek) (Duels, duels)  // the week of the best score against the world boss
  (Fight, fight) (DateTime, lastplay)  // when a fight last counted for quests
  (List<SGacha>, gachas) (List<SAttendanceScore>, attendance)
  (std::map<int32_t, PassRun>, passes)
  (std::map<int32_t, int32_t>, goods)  // product to purchases in its running period
  (DateTime, eventshop)                // the opening of the event shop that they belong to
  (int32_t, adpermit)                  // the product whose film is being watched
  (List<DailyParcels>, plans) (List<SSurpriseShopItem>, offers)
  (List<QuestEventRun>, events) (SPurchaseEvent, purchase) (List<int32_t>, pastpurchaseevents)
  (std::map<int32_t, int32_t>, adbuffs) (List<int32_t>, freebuffs)  // lit today; lit for nothing, which each is once
  (int64_t, lastmail)  // the newest one seen
  (UsedCoupons, coupons) (List<int32_t>, dialoggroupids) (int32_t, dailyadviews)
  (bool, adremove) (bool, nicknameupdated));  // its free change of name is used

}
