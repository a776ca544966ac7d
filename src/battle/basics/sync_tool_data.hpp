#pragma once
#include "balance/timeline.hpp"
#include "core/singleton_data.hpp"

#include <map>

// All timelines, each read once. One that is missing or damaged is empty and over at once: the log names it, and no unit waits
// for it.
class SyncToolDataLoadManager : public SingletonData<SyncToolDataLoadManager> {
 public:
  const SyncToolData& GetSyncToolData(int32_t _timeLine);

 private:
  std::map<int32_t, SyncToolData> m_timelines;
};

// Plays a timeline.
class SyncToolEventReader {
 public:
  explicit SyncToolEventReader(const SyncToolData& _data) : m_data(&_data) {}
  void InitPlayTime() { m_previous = m_current = 0; }
  void JumpTimeline(float _time) { m_previous = m_current = _time - 0.01f; }  // what lies there happens with the next step
  bool CheckSyncToolFinish() const { return m_data->totalPlayTime <= static_cast<double>(m_current); }

  // Goes on and calls it for each event on the way. It may jump or begin anew, which ends the walk.
  template <class Function>
  void Advance(float _seconds, Function _happen) {
    if (CheckSyncToolFinish()) return;
    m_previous = m_current;
    m_current += _seconds;
    const float from = m_previous, to = m_current;
    for (const SyncToolEvent& event : m_data->eventList) {
      if (event.startTime >= static_cast<double>(from) && event.startTime < static_cast<double>(to)) _happen(event.what);
      if (m_current != to) return;
    }
  }

 private:
  const SyncToolData* m_data;
  float m_previous = 0, m_current = 0;
};
