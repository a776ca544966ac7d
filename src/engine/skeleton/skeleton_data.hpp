#pragma once
#include "base/color.hpp"
#include "base/easing.hpp"
#include "base/geometry.hpp"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

// A flat part of a figure: its drawing, and where the drawing's own origin lies on the bone.
struct Attachment {
  std::string name;
  std::string sprite;
  Transform place;
};

// Clothes: what each slot can show. A slot without an entry takes that of the skin "default".
class Skin {
 public:
  const Attachment* Find(size_t _slot, std::string_view _name) const;
  void Set(size_t _slot, Attachment _attachment);

 private:
  std::vector<std::vector<Attachment>> m_slots;
};

// What a movement does over time. Values are those of its keys, blended between them.
struct MovementKey {
  float time = 0;
  float values[4] = {};
  Easing easing = Easing::Straight;
};
using MovementTrack = std::vector<MovementKey>;

struct Movement {
  template <class T>
  using Steps = std::vector<std::pair<float, T>>;  // each holds from its time on

  std::string name;
  float length = 0;
  struct OfBone {
    MovementTrack turn, move, size;
  };
  struct OfSlot {
    MovementTrack tint;
    Steps<std::string> show;  // attachment; empty for none
  };
  std::vector<OfBone> bones;
  std::vector<OfSlot> slots;
  Steps<std::vector<size_t>> order;  // all slots, back to front
  Steps<std::string> events;         // by time
};

// A figure of bones and flat parts as its file describes it, shared by all who look like it. Lengths are art units, x to the
// right, y up, the feet at (0, 0); it faces left.
class SkeletonData {
 public:
  // Throws BadInput with the place of the fault.
  static std::shared_ptr<const SkeletonData> Read(std::string_view _json);

  struct Bone {
    std::string name;
    int parent = -1;  // always before its children
    float x = 0, y = 0, angle = 0, scaleX = 1, scaleY = 1;
  };
  struct Slot {
    std::string name;
    size_t bone = 0;
    std::string shown;  // empty for nothing
  };
  int FindBone(std::string_view _name) const;  // -1 if there is none
  int FindSlot(std::string_view _name) const;
  const Skin* FindSkin(std::string_view _name) const;  // null if there is none
  const Movement* FindMovement(std::string_view _name) const;

  std::string name;
  float unit = 1;  // art units for one battlefield unit
  std::vector<Bone> bones;
  std::vector<Slot> slots;  // back to front
  std::vector<std::pair<std::string, Skin>> skins;
  std::vector<Movement> movements;
};
