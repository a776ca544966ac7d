#pragma once
#include "base/object.hpp"
#include "net/protocol/battle_states.hpp"

// What the warden takes along on the walk: the player's own things as they are now. Whatever he raises, learns or puts on is
// felt in the running fight.
class StageLoadout : public Object {
 public:
  StageLoadout();
  const SVerifyPlayer& Renew();  // as the player is at this moment

 private:
  void OnChange();
  void Apply();
  void SwapCompanions();

  SVerifyPlayer m_player;
  bool m_isDue = false;
};
