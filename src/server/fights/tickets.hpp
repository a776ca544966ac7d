#pragma once
#include "net/protocol/enums.hpp"
#include "server/people/player.hpp"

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

 private:
  const AdmissionTicketType m_type;
  const int32_t m_cost;
  int32_t& m_held;
  const ErrorCode m_short;
};

}
