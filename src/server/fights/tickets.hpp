#pragma once
#include "net/protocol/enums.hpp"
#include "server/fights/fights.hpp"

namespace Server {

// The tickets that a dungeon or duel costs. Entering looks whether there are enough; a victory or a sweep takes them.
class TicketsOf {
 public:
  TicketsOf(Player& _player, ContentsType _mode, ErrorCode _short);
  void Require(int32_t _tries = 1) const;
  void Take(int32_t _tries = 1);  // at most what there is
  template <class Reply>
  void Tell(Reply& _reply) const {
    _reply.tickettype = m_type;
    _reply.ticketcount = m_held;
  }
  // Takes them for victories without a fight and pays what each one brings: _win().
  template <class Reply, class Win>
  Reply Sweep(int32_t _count, Win _win) {
    Require(_count);
    Take(_count);
    std::vector<WealthValue> won;
    for (int32_t i = 0; i < _count; i++)
      for (const WealthValue& value : _win()) won.push_back(value);
    Reply reply;
    reply.gain = m_player.Give(won);
    Tell(reply);
    Fights::CountSweep(m_player, m_mode, _count);
    return reply;
  }

 private:
  Player& m_player;
  const ContentsType m_mode;
  const AdmissionTicketType m_type;
  const int32_t m_cost;
  int32_t& m_held;
  const ErrorCode m_short;
};

}
