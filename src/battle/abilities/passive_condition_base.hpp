#pragma once
#include "base/registry.hpp"
#include "base/utils_battle.hpp"
#include "battle/abilities/passive_base.hpp"

// When a passive starts: the class PassiveCondition_ and the name in its row. It listens to its unit or is asked in each step.
class PassiveConditionBase : public BattlePart {
 public:
  void Initialize(PassiveBase& _passive, const UtilsBattle::Params& _params) {
    m_passive = &_passive;
    SetParameters(_params);
    InitializeChild();
  }
  virtual bool IsCheckedEachStep() const { return false; }
  virtual bool CheckConditionPassChild() { return true; }
  virtual void OnCooltimeNone() {}

 protected:
  virtual void SetParameters(const UtilsBattle::Params& /*params*/) {}
  virtual void InitializeChild() {}
  virtual void OnStartPassive() {}
  void StartPassive() {  // something has happened
    if (!m_passive->IsReady() || !CheckConditionPassChild()) return;
    m_passive->StartPassive();
    OnStartPassive();
  }
  BattleObjectBase& Owner() const { return m_passive->Owner; }

  PassiveBase* m_passive = nullptr;
};

#define PASSIVE_CONDITION(Class) REGISTER(PassiveConditionBase, Class)
