#pragma once
#include "battle/basics/enums.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/extension_button.hpp"

class UnitSkillBase;

// Passes a press on a skill button to the battle. While it lasts the finger aims, and lifting it strikes; other fingers cannot
// begin another skill.
class SkillTouch : public Touchable {
 public:
  SkillSlot slot = SkillSlot::NONE;

  bool TakesPress() const override { return true; }
  bool TakesPull() const override { return true; }
  void OnPointerDown(const Touch& _touch) override;
  void OnPulled(const Touch& _touch) override;
  void OnPointerUp(const Touch& _touch) override { Release(_touch.finger); }

 private:
  void OnDisabled() override { Release(m_finger); }
  void Release(int32_t _finger);

  static constexpr int32_t Nobody = -1;
  static inline Ref<SkillTouch> s_pressed;
  int32_t m_finger = Nobody;

  FIELDS(SkillTouch, Touchable);
};

// One skill of the hero or of a companion, as the running battle has it.
class SkillUseButton : public Component {
 public:
  void SetSlot(SkillSlot _slot);

 private:
  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void ShowSkill(const UnitSkillBase* _skill);
  void SetCooltime(float _seconds, float _share);
  void OnClick_Preset();

  int32_t m_shownID = -1;
  int32_t m_shownSeconds = -1;
  Ref<SkillTouch> m_touch;

  FIELDS(SkillUseButton, Component, (SkillSlot, skillSlot, SkillSlot::SLOT1) (Ref<ExtensionButton>, button) (Ref<AtlasImage>, m_skillIcon)
    (Ref<AtlasImage>, m_cooltimeBackground) (Opt<LocalizeString>, m_skillCooltime) (Ref<AtlasImage>, m_addButton));
};
