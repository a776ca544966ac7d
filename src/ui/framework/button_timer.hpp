#pragma once
#include "engine/ui/extension_button.hpp"
#include "engine/ui/tween.hpp"

// Counts seconds on a button and presses it when they are over. To be seen only from SetTimer until then.
class ButtonTimer : public Component {
 public:
  static constexpr float DEFAULT_TIMER_TIME = 5;
  void SetTimer(float _seconds = DEFAULT_TIMER_TIME);
  void Press() { m_currTime = 0; }  // whoever does not want to wait

 protected:
  void OnCreated() override { GetNode().SetActive(false); }
  void OnDisabled() override { GetNode().SetActive(false); }  // so a screen that opens again starts without it
  void OnLateFrame() override;

 private:
  void Show(int32_t _number);

  float m_currTime = 0;
  int32_t m_actionTime = 0;

  FIELDS(ButtonTimer, Component, (Opt<LocalizeString>, m_context) (List<Ref<Tween>>, m_tweenActions) (Color, m_textColor));
};
