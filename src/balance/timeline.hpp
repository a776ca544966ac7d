#pragma once
#include "balance/enums.hpp"

#include <variant>
#include <vector>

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
