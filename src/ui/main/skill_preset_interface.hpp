#pragma once
#include "balance/enums.hpp"
#include "ui/main/skill_use_button.hpp"

// Takes one of the numbered sets of skills into the fight.
class SkillPresetButton : public Component {
 public:
  void Initialize(int32_t _index);
  void OnClick();

 private:
  void OnFixedStep() override;
  bool IsEmpty() const;

  int32_t m_nSlotIndex = 0;

  FIELDS(SkillPresetButton, Component, (Ref<AtlasImage>, m_enable) (Ref<AtlasImage>, m_disable) (Ref<AtlasImage>, m_cooltime)
    (Ref<LocalizeString>, m_enableIndex) (Ref<LocalizeString>, m_disableIndex));
  METHODS((OnClick));
};

// One of the two fighting styles; the other one can be taken again after a while.
class SkillWeaponSwapObject : public Component {
 public:
  void Initialize(int32_t _slotID, StyleType _style);
  void OnClick();

 private:
  void OnFrame() override;
  bool IsInUse() const;

  int32_t m_nSlotID = 0;
  int32_t m_shownSeconds = -1;

  FIELDS(SkillWeaponSwapObject, Component, (Ref<Node>, m_active) (Ref<AtlasImage>, m_icon) (Ref<AtlasImage>, m_cooltimeImage)
    (Ref<LocalizeString>, m_cooltime));
  METHODS((OnClick));
};

class SkillWeaponSwapper : public Component {
 private:
  void OnCreated() override;

  FIELDS(SkillWeaponSwapper, Component, (List<Ref<SkillWeaponSwapObject>>, weaponSwapObjects));
};

// Sets, styles and skills over the battle. Each button reads the battle by itself.
class SkillPresetInterface : public Component {
 public:
  void OnClick_PresetButton();

 private:
  void OnCreated() override;
  void OnEnabled() override;
  void OnSetBattle();

  FIELDS(SkillPresetInterface, Component, (List<Ref<SkillPresetButton>>, m_liPresetButton) (List<Ref<SkillUseButton>>, m_liSlotButton)
    (Ref<SkillWeaponSwapper>, m_styleSwapper) (Ref<Node>, m_presetButton));
  METHODS((OnClick_PresetButton));
};
