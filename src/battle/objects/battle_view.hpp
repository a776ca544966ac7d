#pragma once
#include "base/big_integer.hpp"
#include "base/vector2.hpp"
#include "battle/basics/enums.hpp"
#include "core/reach.hpp"

class BattleObjectBase;
struct SkillDetailPreview;

// What lasts only for a moment and cannot be read from the battle's state: sparks, numbers, sounds, shakes. Everything else a
// view finds in the lists of BattleField. It knows what the player wants to see; nothing that it does comes back into the battle.
class BattleView : public Reach<BattleView> {
 public:
  virtual ~BattleView() = default;
  virtual void SpawnEffect(const std::string& /*name*/, EffectTargetType /*where*/, BattleObjectBase& /*caster*/,
                           BattleObjectBase* /*hit*/ = nullptr) {}
  virtual void SetHitEffect(const std::string& /*name*/, BattleObjectBase& /*caster*/, BattleObjectBase& /*hit*/) {}  // its spark
  virtual void SpawnEffectToPosition(const std::string& /*name*/, Vector2 /*position*/) {}
  virtual void ShowBlow(const SkillDetailPreview& /*warning*/) {}  // that it has told of
  virtual void SpawnDamageMarker(const BigInteger& /*amount*/, DamageMarkerFontType /*font*/, BattleObjectBase& /*over*/) {}
  virtual void PlaySound(int32_t /*index*/) {}  // of the table of sounds; 0 is none
  virtual void Shake(const std::string& /*preset*/) {}
  virtual void Rumble(bool /*isOn*/) {}                                         // until it is switched off
  virtual void Zoom(float /*addSize*/, float /*seconds*/, int32_t /*ease*/) {}  // 0: back to the normal size
  virtual void Focus(BattleObjectBase& /*object*/, float /*seconds*/) {}
};
