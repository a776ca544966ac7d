#pragma once
#include "net/protocol/player_states.hpp"
#include "server/services.hpp"

#include <map>
#include <memory>

namespace Server {

class Board;

// Who leads an area: real players by what they have reached, and made-up ones between them. Equal ones stand in the order in
// which they came there, real players first. Memory holds all boards in order; their values are kept in the database.
class Boards {
 public:
  static constexpr ContentsType All[] = {ContentsType::Trial, ContentsType::TotalPower, ContentsType::BossBattle,
                                         ContentsType::PlayerVsPlayer};

  static constexpr int32_t MostPlaces = 200;  // that anybody can look at

  explicit Boards(Services& _services);
  void Follow();  // the time: within each transaction, before anybody asks
  void ForgetAll();

  // The player's value on a board. One that stays keeps its time.
  void Enter(const SPlayer& _player, ContentsType _board, const BigInteger& _value);
  void Leave(int64_t _player);  // he is gone for good

  std::optional<SRankMini> PlaceOf(const SPlayer& _player, ContentsType _board) const;  // none without a value
  int32_t Size(int32_t _area, ContentsType _board) const;
  List<SRank> Places(int32_t _area, ContentsType _board, int32_t _first, int32_t _last) const;  // from 1 on

  struct Standing {
    int64_t player;
    int32_t place;
    BigInteger value;
  };
  std::vector<Standing> StandingsAt(ContentsType _board, DateTime _time) const;  // real players, of all areas

 private:
  void Read(DateTime _now);
  void RenewMadeUpPlayers(DateTime _now);
  std::shared_ptr<Board> Find(int32_t _area, ContentsType _board) const;

  Services& m_services;
  std::map<std::pair<int32_t, ContentsType>, std::shared_ptr<Board>> m_boards;  // empty until they are read
  int32_t m_week = 0;                                                           // that scores and points belong to
  DateTime m_firstUnban;                                                        // then somebody comes back
  DateTime m_madeUpAt;
};

}
