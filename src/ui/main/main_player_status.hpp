#pragma once
#include "base/big_integer.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "ui/common/player_profile_slot.hpp"

// Who walks here, and how strong he is.
class MainPlayerStatus : public Component {
 public:
  void Initialize();  // portrait, name and rank
  void OnClick_Profile();

 private:
  void OnEnabled() override;
  void ShowLevel();
  void ShowExperience();
  void ShowPower();

  FIELDS(MainPlayerStatus, Component, (Ref<PlayerProfileSlot>, m_profileSlot) (Opt<LocalizeString>, m_nickname) (Opt<LocalizeString>, m_totalRank)
    (Ref<LocalizeString>, m_levelText) (Ref<LocalizeString>, m_expText) (Ref<LocalizeString>, m_totalPower) (Ref<Gauge>, m_expGauge));
  METHODS((OnClick_Profile));
};

// The hero's health in the running battle.
class MainHealthStatusParent : public Component {
 private:
  void OnFixedStep() override;
  void RefreshHealth_Amount(const BigInteger& _health, float _ratio);

  BigInteger m_shownHealth = -1;
  float m_shownRatio = -1;

  FIELDS(MainHealthStatusParent, Component, (Ref<Gauge>, m_healthSlider) (Ref<Node>, m_healthBar) (Ref<LocalizeString>, m_healthText));
};
