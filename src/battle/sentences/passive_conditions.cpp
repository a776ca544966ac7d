#include "balance/index/actors.hpp"
#include "battle/abilities/passive_condition_base.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/units/unit_base.hpp"

using namespace UtilsBattle;

namespace {
// Asked in each step.
class PassiveCondition_Always : public PassiveConditionBase {
  bool IsCheckedEachStep() const override { return true; }
};
PASSIVE_CONDITION(PassiveCondition_Always);

class PassiveCondition_ContentsType : public PassiveConditionBase {
  void SetParameters(const Params& _params) override { m_type = ParseEnum(_params, 0, ContentsType::None); }
  bool IsCheckedEachStep() const override { return true; }
  bool CheckConditionPassChild() override { return Owner().GetBattle().CurrentContentsType == m_type; }
  ContentsType m_type = ContentsType::None;
};
PASSIVE_CONDITION(PassiveCondition_ContentsType);

// Enough companions of a kind are on the field.
class PassiveCondition_Squad : public PassiveConditionBase {
 protected:
  void SetParameters(const Params& _params) override { m_needed = ParseInt(_params, 1); }
  void InitializeChild() override { Owner().GetBattle().OnChangeFieldAllyUnit.Add(this, &PassiveCondition_Squad::Count); }
  bool IsCheckedEachStep() const override { return true; }
  bool CheckConditionPassChild() override { return m_isPassed; }
  virtual bool IsOfKind(const TableData_Playercharacter& _row) const = 0;

 private:
  void Count(TeamForce _team) {
    if (_team != Owner().TeamForce) return;
    const std::vector<int32_t> ids = Owner().GetBattle().loadout.GetCompanionIDList(_team);
    const auto count = std::ranges::count_if(ids, [this](int32_t _id) {
      const auto row = TableManager::Actor::FindPlayerCharacterWithID(_id);
      return row && IsOfKind(*row);
    });
    m_isPassed = !ids.empty() && count >= m_needed;
  }
  int32_t m_needed = 0;
  bool m_isPassed = false;
};
class PassiveCondition_SquadClass : public PassiveCondition_Squad {
  void SetParameters(const Params& _params) override {
    PassiveCondition_Squad::SetParameters(_params);
    m_class = ParseEnum(_params, 0, UnitClassType::None);
  }
  bool IsOfKind(const TableData_Playercharacter& _row) const override { return _row.Class == m_class; }
  UnitClassType m_class = UnitClassType::None;
};
class PassiveCondition_SquadElement : public PassiveCondition_Squad {
  void SetParameters(const Params& _params) override {
    PassiveCondition_Squad::SetParameters(_params);
    m_element = ParseEnum(_params, 0, ElementType::None);
  }
  bool IsOfKind(const TableData_Playercharacter& _row) const override { return _row.Element == m_element; }
  ElementType m_element = ElementType::None;
};
PASSIVE_CONDITION(PassiveCondition_SquadClass);
PASSIVE_CONDITION(PassiveCondition_SquadElement);

// Something has happened, so many times while the passive was ready.
class PassiveCondition_Count : public PassiveConditionBase {
 protected:
  void SetParameters(const Params& _params) override { m_needed = ParseInt(_params, 0); }
  bool CheckConditionPassChild() override { return ++m_count >= m_needed; }
  void OnStartPassive() override { m_count = 0; }
  int32_t m_needed = 0;

 private:
  int32_t m_count = 0;
};
class PassiveCondition_AttackCount : public PassiveCondition_Count {
  void InitializeChild() override { Owner().OnAttackWithHitList.Add(this, &PassiveCondition_AttackCount::OnAttack); }
  void OnAttack(const BattleObjectRefs& _hits) {
    if (!_hits.empty()) StartPassive();
  }
};
class PassiveCondition_AttackedCount : public PassiveCondition_Count {
  void InitializeChild() override { Owner().OnAttackedWithAttacker.Add(this, &PassiveCondition_AttackedCount::OnAttacked); }
  void OnAttacked(BattleObjectBase* /*attacker*/) { StartPassive(); }
};
class PassiveCondition_KillCount : public PassiveCondition_Count {
  void InitializeChild() override { Owner().OnKillWithKilled.Add(this, &PassiveCondition_KillCount::OnKill); }
  void OnKill(BattleObjectBase* /*killed*/) { StartPassive(); }
};
class PassiveCondition_UseSkill : public PassiveCondition_Count {
  void SetParameters(const Params& _params) override {
    m_type = ParseEnum(_params, 0, SkillType::None);
    m_needed = ParseInt(_params, 1);
  }
  void InitializeChild() override { Owner().Unit()->Event_OnStartSkill.Add(this, &PassiveCondition_UseSkill::OnStartSkill); }
  void OnStartSkill(SkillType _type) {
    if (_type == m_type) StartPassive();
  }
  SkillType m_type = SkillType::None;
};
PASSIVE_CONDITION(PassiveCondition_AttackCount);
PASSIVE_CONDITION(PassiveCondition_AttackedCount);
PASSIVE_CONDITION(PassiveCondition_KillCount);
PASSIVE_CONDITION(PassiveCondition_UseSkill);

// Something has happened, and luck helps.
class PassiveCondition_Percent : public PassiveConditionBase {
 protected:
  void SetParameters(const Params& _params) override { m_percent = ParseFloat(_params, 0); }
  bool CheckConditionPassChild() override { return Roll() <= m_percent; }
  float Roll() const { return Owner().GetBattle().random.GetRandomKeyValue(); }
  float m_percent = 0;
};
class PassiveCondition_AttackedPercent : public PassiveCondition_Percent {
  void InitializeChild() override { Owner().OnAttackedWithAttacker.Add(this, &PassiveCondition_AttackedPercent::OnAttacked); }
  void OnAttacked(BattleObjectBase* /*attacker*/) { StartPassive(); }
};
class PassiveCondition_KillPercent : public PassiveCondition_Percent {
  void InitializeChild() override { Owner().OnKillWithKilled.Add(this, &PassiveCondition_KillPercent::OnKill); }
  void OnKill(BattleObjectBase* /*killed*/) { StartPassive(); }
};
class PassiveCondition_AttackPercent : public PassiveCondition_Percent {
  void InitializeChild() override { Owner().OnAttackWithHitList.Add(this, &PassiveCondition_AttackPercent::OnAttack); }
  void OnAttack(const BattleObjectRefs& _hits) {
    if (!_hits.empty()) StartPassive();
  }
  bool CheckConditionPassChild() override { return Roll() > m_percent; }  // the tables give the chance that nothing comes of it
};
class PassiveCondition_CoolTimePercent : public PassiveCondition_Percent {  // whenever it has cooled down
  void InitializeChild() override { m_passive->SetCooltime(); }
  void OnCooltimeNone() override {
    if (CheckConditionPassChild()) m_passive->StartPassive();
    else m_passive->SetCooltime();
  }
  bool CheckConditionPassChild() override { return Owner().GetBattle().random.GetRandom(0.f, 1.f) <= m_percent; }
};
PASSIVE_CONDITION(PassiveCondition_AttackedPercent);
PASSIVE_CONDITION(PassiveCondition_KillPercent);
PASSIVE_CONDITION(PassiveCondition_AttackPercent);
PASSIVE_CONDITION(PassiveCondition_CoolTimePercent);

class PassiveCondition_CriticalAttack : public PassiveConditionBase {
  void InitializeChild() override { Owner().OnCriticalAttack.Add(this, &PassiveCondition_CriticalAttack::OnCritical); }
  void OnCritical() { StartPassive(); }
};
PASSIVE_CONDITION(PassiveCondition_CriticalAttack);

class PassiveCondition_Death : public PassiveConditionBase {
  void InitializeChild() override { Owner().OnDeathWithAttacker.Add(this, &PassiveCondition_Death::OnDeath); }
  void OnDeath(BattleObjectBase* /*attacker*/) { StartPassive(); }
};
PASSIVE_CONDITION(PassiveCondition_Death);

ENUM(HPCheckConditionType, (Up, 0) (Down));
class PassiveCondition_HP : public PassiveConditionBase {  // above or below a share of its health
  void SetParameters(const Params& _params) override {
    m_isBelow = ParseEnum(_params, 0, HPCheckConditionType::Down) == HPCheckConditionType::Down;
    m_ratio = ParseFloat(_params, 1);
  }
  void InitializeChild() override { Owner().OnChangeHPWithHPRatio.Add(this, &PassiveCondition_HP::OnChangeHP); }
  void OnChangeHP(float /*ratio*/) { StartPassive(); }
  bool CheckConditionPassChild() override { return m_isBelow ? Owner().HP_Ratio < m_ratio : Owner().HP_Ratio > m_ratio; }
  bool m_isBelow = true;
  float m_ratio = 0;
};
PASSIVE_CONDITION(PassiveCondition_HP);
}
