#pragma once
#include "engine/ui/toggle.hpp"
#include "ui/common/preset_number_button.hpp"
#include "ui/growth/awaken_power_entity.hpp"

// Awaken power: the options of one preset, and the two ways to roll new ones.
class CharacterUpgradeView_AwakePower : public Component {
 public:
  void Initialize(int32_t _presetID);

 private:
  void OnEnabled() override;
  void Initialize_Buttons();
  void Initialize_AwakenSlot();
  void OnToggle(bool _isOn);
  void Warned(Action<> _renew);
  void Send_BasicChange();
  void Send_ConfirmChange();
  Action<> AfterRenew();
  void OnClick_BasicChange() { Warned(Action<>(this, &CharacterUpgradeView_AwakePower::Send_BasicChange)); }
  void OnClick_ConfirmChange() { Warned(Action<>(this, &CharacterUpgradeView_AwakePower::Send_ConfirmChange)); }
  void OnClick_PresetSave();
  void OnClick_AwakePowerList();

  int32_t m_presetIndex = 0;

  FIELDS(CharacterUpgradeView_AwakePower, Component, (List<Ref<AwakenPowerEntity>>, m_awakePowerEntityList) (Ref<Node>, m_refreshBtn_Enable)
    (Ref<Node>, m_refreshBtn_Disable) (Ref<Node>, m_refreshConfirmBtn_Enable) (Ref<Node>, m_refreshConfirmBtn_Disable)
    (Ref<AtlasImage>, m_refreshIcon_Enable) (Ref<AtlasImage>, m_refreshIcon_Disable) (Ref<AtlasImage>, m_refreshConfirmIcon_Enable)
    (Ref<AtlasImage>, m_refreshConfirmIcon_Disable) (Ref<LocalizeString>, m_refreshPrice_Enable) (Ref<LocalizeString>, m_refreshPrice_Disable)
    (Ref<LocalizeString>, m_refreshConfirmPrice_Enable) (Ref<LocalizeString>, m_refreshConfirmPrice_Disable) (Ref<Toggle>, m_warningToggle)
    (Ref<ExtensionButton>, m_useBtn) (List<Ref<PresetNumberButton>>, m_presetList));
  METHODS((OnClick_BasicChange) (OnClick_ConfirmChange) (OnClick_PresetSave) (OnClick_AwakePowerList));
};
