#pragma once
#include "base/registry.hpp"
#include "base/utils_battle.hpp"
#include "battle/objects/buff_container.hpp"

// What a buff does, by the first sentence of its row: the class BuffDetail_ and that name. Whatever Start has done, Pause and
// Dispose undo.
class BuffDetailBase : public BattlePart {
 public:
  void Initialize(BuffBase& _buff, float _effectPower, std::string_view _params);
  virtual void StartBuffDetail() {}
  virtual void PauseBuffDetail() {}
  virtual void UpdateBuffDetail() {}
  virtual void Dispose() { PauseBuffDetail(); }

 protected:
  virtual void InitializeChild(const UtilsBattle::Params& /*params*/) {}
  BattleObjectBase& Owner() const { return m_buff->Container.Owner; }
  // The units behind it, and behind the first of its kind here; null for one that has left.
  BattleObjectBase* Caster() const;
  BattleObjectBase* FirstCaster() const;

  BuffBase* m_buff = nullptr;
  float m_effectPower = 0;
};

#define BUFF_DETAIL(Class) REGISTER(BuffDetailBase, Class)
