#include "server/operator/hourly_report.hpp"

#include "base/errors.hpp"
#include "base/numbers.hpp"

#include <algorithm>

namespace Server {

void HourlyReport::NoteRequest(std::string_view _path, double _seconds) {
  m_hour.requests++;
  NoteWait(_path, _seconds);
}

void HourlyReport::NoteWait(std::string_view _for, double _seconds) {
  constexpr double slow = 0.1;
  m_hour.slow += _seconds > slow;
  if (_seconds <= m_hour.longest) return;
  m_hour.longest = _seconds;
  m_hour.slowest = _for;
}

void HourlyReport::Follow(size_t _players, int64_t _heldBack) {
  m_hour.mostPlayers = std::max(m_hour.mostPlayers, _players);
  if (std::chrono::steady_clock::now() - m_hour.begin < std::chrono::hours(1)) return;
  if (m_hour.mostPlayers > 0)
    LogInfo("players: " + std::to_string(_players) + ", at most " + std::to_string(m_hour.mostPlayers) +
            "; requests: " + std::to_string(m_hour.requests) + ", longer than 0.1 s: " + std::to_string(m_hour.slow) + ", the slowest " +
            ShortText(m_hour.longest, 3) + " s: " + m_hour.slowest + "; held back: " + std::to_string(_heldBack - m_hour.heldBackBefore));
  m_hour = {.heldBackBefore = _heldBack};
}

}
