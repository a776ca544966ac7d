#pragma once
#include "net/protocol/battle_states.hpp"
#include "net/protocol/operation.hpp"
#include "net/protocol/player_states.hpp"

// Dungeons of numbered floors: how far a player has come in each, its three requests, and the list of them all.
namespace Share::Define {

RECORD(SEquipDungeon, Record, (int32_t, clearstageid) (int32_t, curstageid) (int32_t, randomseed) (DateTime, begintime));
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

RECORD(SRelicDungeon, Record, (int32_t, clearstageid) (int32_t, curstageid) (int32_t, randomseed) (DateTime, begintime));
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

RECORD(SJewelDungeon, Record, (int32_t, clearstageid) (int32_t, curstageid) (int32_t, randomseed) (DateTime, begintime));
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

RECORD(SOverleapDungeon, Record, (int32_t, clearstageid) (int32_t, curstageid) (int32_t, randomseed) (DateTime, begintime));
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

RECORD(SCompanionDungeon, Record,
  (int32_t, clearstageid) (int32_t, curstageid) (int32_t, curcompanionid) (int32_t, randomseed) (DateTime, begintime));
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

// What is climbed floor by floor, as the player's state and the first load hold it.
template <class Base>
struct Climbs : Base {
  RECORD_FIELDS(Climbs, Base,
    (SEquipDungeon, equipdungeon) (SRelicDungeon, relicdungeon) (SJewelDungeon, jeweldungeon) (SOverleapDungeon, overleapdungeon)
    (SCompanionDungeon, companiondungeon) (SBossBattle, bossbattle));
};
// _see(mode, place): with the place of each in one such record, or in several side by side.
template <class See, class... Records>
void VisitClimbs(See _see, Records&... _in) {
  _see(ContentsType::EquipmentDungeon, _in.equipdungeon...);
  _see(ContentsType::RelicDungeon, _in.relicdungeon...);
  _see(ContentsType::JewelDungeon, _in.jeweldungeon...);
  _see(ContentsType::OverleapDungeon, _in.overleapdungeon...);
  _see(ContentsType::CompanionDungeon, _in.companiondungeon...);
  _see(ContentsType::BossBattle, _in.bossbattle...);
}

}  // namespace Share::Define
