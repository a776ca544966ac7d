#include "battle/units/push_apart.hpp"

#include "base/utils_battle.hpp"
#include "battle/units/unit_base.hpp"

using namespace UtilsBattle;

namespace {
bool MakesRoom(const UnitBase& _unit) {
  return !_unit.IsKnockBackOverlap() && !_unit.IsStateSkill() && !_unit.StateManager.IsStun() && !_unit.IsDeathOrRemoved();
}

// One of them looks round in each frame, so a crowd costs no more than a line.
void PushSide(const std::vector<UnitBase*>& _side, uint32_t _frame) {
  if (_side.empty()) return;
  UnitBase& pivot = *_side[_frame % _side.size()];
  if (!MakesRoom(pivot)) return;
  for (UnitBase* unit : _side) {
    if (unit == &pivot || !MakesRoom(*unit)) continue;
    const Vector2 a = pivot.CenterPosition(), b = unit->CenterPosition();
    const float reach = RoundDotTwo((pivot.MovePositionRatioRadius + unit->MovePositionRatioRadius) * 0.5f);
    if (reach <= GetDistance(a, b)) continue;
    pivot.SetKnockBackForOverlap(RoundDotTwo(GetNormalizedDirection(b, a)) * reach * 0.5f, 3);
    unit->SetKnockBackForOverlap(RoundDotTwo(GetNormalizedDirection(a, b)) * reach * 0.5f, 3);
  }
}

void PushFrom(const UnitBase& _boss, const std::vector<UnitBase*>& _side) {
  for (UnitBase* unit : _side) {
    const Vector2 from = _boss.CenterPosition(), to = unit->CenterPosition();
    const float reach = RoundDotTwo(_boss.MovePositionRatioRadius + unit->MovePositionRatioRadius);
    if (MakesRoom(*unit) && reach > GetDistance(from, to))
      unit->SetKnockBackForOverlap(RoundDotTwo(GetNormalizedDirection(from, to)) * reach, 10);
  }
}
}

void PushApart(const BattleField& _field, uint32_t _frame) {
  for (const TeamForce team : {TeamForce::None, TeamForce::Force1, TeamForce::Force2, TeamForce::Force3, TeamForce::Force4})
    PushSide(_field.GetUnitListWithTeamForce(team), _frame);
  for (const UnitBase* boss : _field.GetUnitListWithTeamForce(TeamForce::Force2))
    if (boss->IsBoss()) PushFrom(*boss, _field.GetUnitListWithTeamForce(TeamForce::Force1));
}
