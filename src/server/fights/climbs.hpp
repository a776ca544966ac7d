#pragma once
#include "balance/enums.hpp"

namespace Server {

// What is climbed floor by floor, with its place in the player's state.
template <class State, class See>
void VisitClimbs(State& _state, See _see) {
  _see(ContentsType::EquipmentDungeon, _state.equipdungeon);
  _see(ContentsType::RelicDungeon, _state.relicdungeon);
  _see(ContentsType::JewelDungeon, _state.jeweldungeon);
  _see(ContentsType::OverleapDungeon, _state.overleapdungeon);
  _see(ContentsType::CompanionDungeon, _state.companiondungeon);
  _see(ContentsType::BossBattle, _state.bossbattle);
}

}
