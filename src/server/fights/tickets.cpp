#include "server/fights/tickets.hpp"

#include "balance/index/wealth.hpp"

namespace Server {

TicketsOf::TicketsOf(Player& _player, ContentsType _mode, ErrorCode _short)
    : m_player(_player),
      m_mode(_mode),
      m_type(TableManager::Wealth::GetAdmissionticketDataWithContentsType(_mode)->Name),
      m_cost(TableManager::Wealth::GetAdmissionTicketCount(m_type)),
      m_held(_player.state.ticket[m_type]),
      m_short(_short) {}

void TicketsOf::Require(int32_t _tries) const { Growth::Require(m_held >= int64_t{m_cost} * _tries, m_short); }
void TicketsOf::Take(int32_t _tries) { m_held -= static_cast<int32_t>(std::min(int64_t{m_cost} * _tries, int64_t{m_held})); }

}
