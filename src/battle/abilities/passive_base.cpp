/*
 * Runs a passive skill: a condition decides when it starts, a trigger holds the skill details that
 * it starts, and a cooldown keeps the starts apart. UpdatePassive counts the cooldown down by one
 * fixed step per call, or asks the condition once it is ready.
 */
#include "battle/abilities/passive_base.hpp"

#include "battle/abilities/passive_condition_base.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_log.hpp"
#include "battle/objects/battle_view.hpp"

using namespace UtilsBattle;

PassiveBase::PassiveBase(BattleObjectBase& _owner, const TableData_Skillbase& _row, int32_t _level)
    : Row(_row), Owner(_owner), m_trigger(_owner, {_row.ID, _level, SkillType::PassiveSkill}) {
  m_trigger.AddSkillDetail(Row.SkillDetailN);
  // The class is looked up by name. If there is none, the fault is named and UpdatePassive does
  // nothing from then on.
  m_condition = Registry<PassiveConditionBase>::Make("PassiveCondition_" + Row.Condition);
  if (m_condition) m_condition->Initialize(*this, SplitWithDelimiter_ReturnString(Row.ConditionParameter));
  else _owner.GetBattle().NameFault("passive " + std::to_string(Row.ID) + ": there is no condition " + Row.Condition);
}
PassiveBase::~PassiveBase() = default;

// Infinity stays infinite however much is subtracted, so without a cooldown time in its row a
// passive does not become ready again by waiting.
void PassiveBase::SetCooltime() { m_cooltime = Row.CoolTime > 0 ? Row.CoolTime : std::numeric_limits<float>::infinity(); }

void PassiveBase::UpdatePassive() {
  if (!m_condition) return;
  // The step that ends the cooldown only tells the condition; the condition is asked at the next
  // step at the earliest.
  if (!IsReady()) {
    m_cooltime -= ConstantsBattle::DeltaTime;
    if (IsReady()) m_condition->OnCooltimeNone();
  } else if (m_condition->IsCheckedEachStep() && m_condition->CheckConditionPassChild()) {
    StartPassive();
  }
}

void PassiveBase::StartPassive() {
  // Set before the details run, so that whatever they cause already meets a passive that is
  // cooling down.
  SetCooltime();
  if (BattleLog* log = Owner.GetBattle().log) log->AddUse(Owner, Row.ID, SkillType::PassiveSkill);
  m_trigger.StartSkillDetailsAll();
  StartVisualEffect();
}

void PassiveBase::StartVisualEffect() {  // "owner,effect||…"
  for (const std::string& entry : SplitWithDelimiter_ReturnString(Row.VisualEffect)) {
    const Params parts = SplitWithDelimiter_ReturnString(entry, ",");
    // An entry without a comma names no effect and is skipped; an unknown owner counts as Self.
    if (parts.size() < 2) continue;
    const OwnerType where = ParseEnum(parts, 0, OwnerType::Self);
    if (where == OwnerType::Self || where == OwnerType::Caster) BattleView::Get().SpawnEffect(parts[1], EffectTargetType::Caster, Owner);
    else if (where == OwnerType::Target) BattleView::Get().SpawnEffect(parts[1], EffectTargetType::Target, Owner);
    else if (where == OwnerType::Hit)
      for (const Ref<BattleObjectBase>& hit : Owner.LatestHitList)
        if (hit) BattleView::Get().SpawnEffect(parts[1], EffectTargetType::Hit, Owner, hit.Get());
  }
}

void PassiveBase::RemoveInit() {
  if (m_condition) m_condition->End();
  End();
}
