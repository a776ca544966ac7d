#pragma once
#include "base/color.hpp"
#include "base/vector2.hpp"

#include <string>
#include <vector>

class JsonValue;

// How much is drawn. The names say which computers they are for.
enum class EffectQuality { Low, Middle, High };

// A number, or a range to draw one from for each particle.
struct EffectRange {
  float from = 0, to = 0;
  float At(float _share) const { return from + (to - from) * _share; }
};

// One drawing that an effect throws once, several times or steadily. Lengths are battlefield units, y up; degrees turn
// counter-clockwise, 0 is ahead.
struct EffectPart {
  enum Layer { Ground, Back, Front, Around };  // below all units; behind its unit; before it; circling around it
  enum Place { Spot, Area, Edge, Everywhere };
  static constexpr float OwnShape = -1;  // height of a particle that keeps the shape of its drawing

  std::string sprite;
  Layer layer = Front;
  bool isLight = false;                        // brightens what lies below it
  EffectQuality quality = EffectQuality::Low;  // the lowest that shows it

  float start = 0, every = 0, during = 0;  // first birth; again after so many seconds, 0 for once; for how long
  int count = 1;
  EffectRange life{1, 1};
  float longestLife = 1;

  Place bornIn = Spot;
  Vector2 middle, area;
  EffectRange angle{0, 360}, speed;
  bool isOutward = false;
  float drag = 0, gravity = 0;
  Vector2 orbit;  // width and height of its circle
  float orbitTime = 0;
  float sway = 0, swayTime = 0;
  EffectRange turn, spin;
  bool isAimed = false;
  float flat = 1;  // lower than wide by this: it lies on the ground
  bool staysInWorld = false;
  bool isPaired = false;  // draws the same random numbers as the part before it

  bool coversBox = false;
  EffectRange scale{1, 1};
  float beat = 1, beatTime = 0;
  // Over its life, in equal steps.
  std::vector<Vector2> size;
  std::vector<Color> tint;
  std::vector<float> alpha;
};

// Sparks, cuts, flames, auras and small living things, as effects.json describes them.
struct Effect {
  enum At { Center, Root, Fire, Stun };                     // of the unit that has it
  enum Turn { AsWritten, Caster, Target, Aim, Goal, Hit };  // mirrored with a unit, or turned towards a place
  std::string name;
  At at = Center;
  Turn turn = AsWritten;
  bool staysUpright = false;  // mirrored instead of upside down, where it is turned to the left
  bool follows = false;
  bool isLoop = false;  // plays until removed
  float length = 0;     // of a loop: of its first round
  Vector2 box{1, 1};
  std::vector<EffectPart> parts;
};
