#include "battle/objects/battle_base.hpp"

void BattleBase::OnPlayerUnitDeath(UnitBase& _unit) {
  PlayerUnitDeathEvent.Raise(&_unit);
  CurrentBattleState = BattleState::PlayerDeath;
}

void BattleBase::SetAiming(bool _isAiming) {
  if (!m_hasExited) m_reservedSpeed = _isAiming ? ConstantsBattle::SKILLINPUT_GAMESPEED : 1;
}

void BattleBase::Bury(std::unique_ptr<BattlePart> _part) {
  _part->End();
  m_grave.push_back(std::move(_part));
}

void BattleBase::NameFault(const std::string& _fault) {
  if (m_faults.insert(_fault).second) LogError(_fault);
}
