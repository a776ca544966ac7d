#pragma once
#include "battle/basics/enums.hpp"
#include "engine/draw/world_painter.hpp"
#include "ui/battle/shown_places.hpp"

// The effects of a battle: those that play once, and those that somebody has for as long as they last, like auras and shots.
class BattleEffects {
 public:
  static constexpr float FeetBelowMiddle = 0.8f;  // fights reckon with the middle of figures
  explicit BattleEffects(const ShownPlaces& _places) : m_places(_places) {}
  void SetQuality(EffectQuality _quality) { m_quality = _quality; }

  void Play(const std::string& _name, EffectTargetType _where, BattleObjectBase& _caster, BattleObjectBase* _hit);
  void PlayAt(const std::string& _name, Vector2 _position, float _size = 1);
  // Large ones are struck now here, now there. Whoever has just had the same spark gets no other one. In a crowd somebody always
  // strikes the player's hero: sparks stay behind him.
  void PlayBlow(const std::string& _name, BattleObjectBase& _caster, BattleObjectBase& _hit);
  void Hold(const std::string& _name, BattleObjectBase& _object);  // plays as long as this is said in every frame

  void Update(float _seconds);  // of the battle's time
  void Clear();
  void DrawGround(WorldPainter& _world) { Draw(_world, EffectPart::Ground, nullptr); }
  void DrawBehind(WorldPainter& _world, const BattleObjectBase& _unit) { Draw(_world, EffectPart::Back, &_unit); }
  void DrawBehindAll(WorldPainter& _world) { Draw(_world, EffectPart::Back, nullptr); }  // of those that no unit has
  // What plays on somebody whose feet are at such a height, or there by itself. What the player's hero has counts as lowest.
  void DrawFront(WorldPainter& _world, float _above, float _upTo);

 private:
  struct Playing {
    const Effect* effect = nullptr;
    Ref<BattleObjectBase> target;  // who has it
    int32_t heldBy = 0;            // the number of that one, 0 for what plays once
    bool isHeld = false;           // in this frame
    bool isBehind = false;         // all of it: nothing may hide who has it
    uint32_t seed = 0;
    double age = 0;
    Vector2 shift;  // from the place where such effects are
    WorldPainter::EffectPlace place;
    std::vector<std::pair<double, Vector2>> trail;  // where it was at which age

    Vector2 Was(double _age) const;
    float Height() const;
  };
  Playing* Add(const std::string& _name, BattleObjectBase* _target, Vector2 _shift = {});
  Playing* PlayOn(const std::string& _name, BattleObjectBase& _target, BattleObjectBase& _caster, Vector2 _shift = {});
  void Place(Playing& _playing) const;
  static void Turn(Playing& _playing, BattleObjectBase& _caster);
  void Draw(WorldPainter& _world, EffectPart::Layer _layer, const BattleObjectBase* _unit);
  void Draw(WorldPainter& _world, EffectPart::Layer _layer, const Playing& _playing);

  const ShownPlaces& m_places;
  EffectQuality m_quality = EffectQuality::High;
  std::vector<Playing> m_playing;
  std::vector<Particle> m_particles;
  struct Blow {
    int32_t hit;
    std::string name;
    float seconds;  // until the next one
  };
  std::vector<Blow> m_blows;
  uint32_t m_count = 0;
};
