#pragma once
#include "battle/enums.hpp"
#include "core/singleton_data.hpp"

#include <map>
#include <variant>

// A skill's timeline: what happens at which moment of it.
namespace SyncTool {
ENUM(EnableType, (None, 0) (Enable) (Disable));

struct Animation {
  std::string animationName;
  double animationSpeed = 1;
  bool loop = false;
};
struct Skill {
  uint32_t skillDetailFlag = 0;  // bit 0: the first detail of the skill
};
struct Projectile {
  std::string effectName;
  uint32_t skillDetailFlag = 0;
};
struct Effect {
  std::string effectName;
  ::EffectTargetType effectTargetType = ::EffectTargetType::Target;
};
struct Audio {
  std::string audioIndex = "1";
};
struct Camera {
  bool isShake = false;
  std::string shakePresetID;
  bool isZoom = false, isResetZoom = false;
  float addZoomSize = 0, zoomDuration = 0;
  int32_t zoomEaseType = 0;
};
struct Etc {  // until the skill is over
  EnableType invincible = EnableType::None, invisible = EnableType::None;
  EnableType ignoreCollision = EnableType::None;  // Enable: it can be hit
  EnableType ignoreHitStop = EnableType::None, rotateBodyToTarget = EnableType::None;
  float rotateBodyAngleMax = 30, rotateBodyAngleMin = -30;
};
using What = std::variant<Animation, Skill, Projectile, Effect, Audio, Camera, Etc>;
}

struct SyncToolEvent {
  double startTime = 0;
  SyncTool::What what;
};

struct SyncToolData {
  double totalPlayTime = 0;
  std::vector<SyncToolEvent> eventList = {};

  // Of any version. A damaged one keeps the events before the fault, which the log names. Throws BadInput if not even the
  // beginning can be read.
  static SyncToolData Load(std::string_view _bytes, const std::string& _name);
};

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
