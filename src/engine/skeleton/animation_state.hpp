#pragma once
#include "base/event.hpp"
#include "engine/skeleton/skeleton_data.hpp"

// Plays one movement of a figure after the other, and says when one ends and when its named moments come. Time passes only in
// Update. Handlers may start another movement, remove themselves or do anything else.
class AnimationState {
 public:
  // From its beginning, at once. One that the figure lacks shows it at rest, and ends with the next update, so that nobody
  // waits for it in vain.
  void Play(const std::string& _name, bool _isLoop);
  void PlayNext(const std::string& _name, bool _isLoop);  // when the one before has ended; a loop ends with its round
  void Clear();                                           // at rest, playing nothing
  void Update(float _seconds);

  const std::string& Name() const { return m_current.name; }                            // empty while nothing plays
  float Length() const { return m_current.movement ? m_current.movement->length : 0; }  // in its own time, as Time
  float Time() const { return m_time; }
  void SetTime(float _time);
  bool IsLoop() const { return m_current.isLoop; }
  bool HasEnded() const { return m_hasEnded; }  // a movement that is no loop keeps its last pose

  float timeScale = 1;
  Event<> CompleteEvent;                 // a movement, or one round of a loop, has ended
  Event<const std::string&> NamedEvent;  // "dissolve", "groggy", …

 private:
  friend class Skeleton;
  struct Entry {
    std::string name;
    const Movement* movement = nullptr;
    bool isLoop = false;
  };
  void SetData(const SkeletonData* _data);
  Entry Find(const std::string& _name, bool _isLoop) const;
  void Begin(Entry _entry);
  bool RaiseEvents(float _from, float _to);  // not those at the beginning itself; false if a handler has started something else

  const SkeletonData* m_data = nullptr;
  Entry m_current;
  std::vector<Entry> m_next;
  float m_time = 0;
  bool m_isFresh = false;  // the moment 0 has not been raised yet
  bool m_hasEnded = false;
  uint32_t m_started = 0;  // how often anything began
  uint32_t m_version = 0;  // changes with the pose
};
