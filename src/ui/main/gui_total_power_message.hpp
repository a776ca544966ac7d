#pragma once
#include "base/big_integer.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/animator.hpp"
#include "engine/ui/localize_string.hpp"

// Tells for a moment how much stronger the player has become.
class GuiTotalPowerMessage : public Component {
 private:
  void OnEnabled() override;
  void OnPower();
  Routine Announce(BigInteger _power, BigInteger _before);

  BigInteger m_lastPower;
  int64_t m_boosts = 0;
  RoutineHandle m_running;

  FIELDS(GuiTotalPowerMessage, Component, (Ref<Animator>, m_animator) (Ref<LocalizeString>, m_power));
};
