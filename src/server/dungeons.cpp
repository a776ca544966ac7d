#include "balance/index/dungeons.hpp"
#include "balance/index/wealth.hpp"
#include "net/protocol/draws.hpp"
#include "server/fights.hpp"
#include "server/routes.hpp"

// Dungeons of numbered floors. A victory takes the tickets, pays, and opens the next floor; a cleared floor can be swept, which
// pays the same without a fight.
namespace Server {

namespace {

template <ContentsType Mode, ErrorCode Short, auto FindFloor, auto Record, auto Answer>
struct Dungeon {
  template <class... Begins, class... Finishes, class... Sweeps>
  static bool Serve(const Operation<Begins...>& _begin, const Operation<Finishes...>& _finish, const Operation<Sweeps...>& _sweep) {
    return Routes::Add(_begin, &Begin<Begins...>) && Routes::Add(_finish, &Finish<Finishes...>) && Routes::Add(_sweep, &Sweep<Sweeps...>);
  }

 private:
  template <class Request, class Reply>
  static Reply Begin(const Request& _request, Player& _player) {
    auto& record = _player.state.*Record;
    Growth::Require(_request.stageid <= record.clearstageid + 1 && FindFloor(_request.stageid), ErrorCode::OUT_OF_STAGEID);
    Growth::Require(Tickets(_player) >= Cost(), Short);
    Reply reply;
    Fights::Begin(_player, Mode, _request.stageid, _request.joinpreset, reply.genargs, reply.verifyplayer);
    record.curstageid = _request.stageid;
    record.begintime = _player.Now();
    return reply;
  }

  template <class Request, class Reply>
  static Reply Finish(const Request& _request, Player& _player) {
    const Fight& open = _player.state.fight;
    Growth::Require(open.mode == Mode);
    const auto floor = Growth::Require(FindFloor(open.floor));
    const BigInteger health = Fights::HealthOf(floor.Level, floor.HealthPointMultiplier, Fights::KillTarget(open));
    const Fights::Result result = Fights::Finish(_player, Mode, _request.win, _request.playdata, 0, health);

    auto& record = _player.state.*Record;
    record.randomseed = result.fight.rewardseed;
    Reply reply;
    if (result.isWon) {
      Take(_player, Cost());
      BattleRandom random(result.fight.rewardseed ^ floor.ID);
      reply.gain = Pay(_player, random, floor.ClearReward);
      if (floor.ID > record.clearstageid) {
        reply.firstgain = Pay(_player, random, floor.FirstClearReward);
        record.clearstageid = floor.ID;
      }
    }
    reply.stage = _player.state.stage;
    reply.genargs = _player.state.genargs;
    reply.*Answer = record;
    TellTickets(_player, reply);
    return reply;
  }

  template <class Request, class Reply>
  static Reply Sweep(const Request& _request, Player& _player) {
    Growth::Require(_request.count >= 1);
    Growth::Require(_request.stageid >= 1 && _request.stageid <= (_player.state.*Record).clearstageid, ErrorCode::OUT_OF_STAGEID);
    const auto floor = Growth::Require(FindFloor(_request.stageid), ErrorCode::OUT_OF_STAGEID);
    Growth::Require(Tickets(_player) / std::max(Cost(), 1) >= _request.count, Short);
    Fights::Drop(_player);  // it could have been begun with the same tickets
    Take(_player, Cost() * _request.count);
    std::vector<WealthValue> drawn;
    for (int32_t i = 0; i < _request.count; i++)
      for (const WealthValue& value : _player.Draw(floor.ClearReward)) drawn.push_back(value);
    Reply reply;
    reply.gain = _player.Give(drawn);
    TellTickets(_player, reply);
    _player.Count(ConditionType::DungeonPlayAnyone, _request.count);
    _player.Count(ConditionType::DungeonPlay, _request.count, {ToText(Mode)});
    _player.Count(ConditionType::DungeonClear, _request.count, {ToText(Mode)});
    return reply;
  }

  static AdmissionTicketType Ticket() { return TableManager::Wealth::GetAdmissionticketDataWithContentsType(Mode)->Name; }
  static int32_t Cost() { return TableManager::Wealth::GetAdmissionTicketCount(Ticket()); }
  static int32_t Tickets(const Player& _player) { return Growth::ValueOf(_player.state.ticket, Ticket()); }
  static void Take(Player& _player, int32_t _count) { _player.state.ticket[Ticket()] = std::max(Tickets(_player) - _count, 0); }

  static SProperty Pay(Player& _player, BattleRandom& _random, const List<int32_t>& _rewards) {
    return _player.Give(SHelper_Random::GetRewards(_random, TableManager::RewardList::GetRewardDatas(_rewards)));
  }

  template <class Reply>
  static void TellTickets(const Player& _player, Reply& _reply) {
    _reply.tickettype = Ticket();
    _reply.ticketcount = Tickets(_player);
  }
};

using Equipment =
    Dungeon<ContentsType::EquipmentDungeon, ErrorCode::NOT_ENOUGH_EQUIPMENTDUNGEONTICKET,
            TableManager::EquipmentDungeon::FindEquipmentDungeonWithID, &PlayerState::equipdungeon, &ResEquipDungeonFinish::equipdungeon>;
using Jewel = Dungeon<ContentsType::JewelDungeon, ErrorCode::NOT_ENOUGH_JEWELDUNGEONTICKET,
                      TableManager::JewelDungeon::FindJewelDungeonWithID, &PlayerState::jeweldungeon, &ResJewelDungeonFinish::Jeweldungeon>;
using Relic = Dungeon<ContentsType::RelicDungeon, ErrorCode::NOT_ENOUGH_RELICDUNGEONTICKET,
                      TableManager::RelicDungeon::FindRelicDungeonWithID, &PlayerState::relicdungeon, &ResRelicDungeonFinish::Relicdungeon>;

[[maybe_unused]] const bool areServed = Equipment::Serve(EquipDungeon_Begin, EquipDungeon_Finish, EquipDungeon_Sweep) &&
                                        Jewel::Serve(JewelDungeon_Begin, JewelDungeon_Finish, JewelDungeon_Sweep) &&
                                        Relic::Serve(RelicDungeon_Begin, RelicDungeon_Finish, RelicDungeon_Sweep);

}

}
