#pragma once
#include "engine/ui/tab.hpp"

// On or off. Of those with the same group below one parent, one is on.
class Toggle : public Tab {
 public:
  Event<bool> ChangeEvent;
  void SetOn(bool _isOn);
  void SetWithoutNotify(bool _isOn) { m_value = _isOn ? 1 : 0; }
  bool IsOn() const { return m_value > 0; }
  void Click() override;

 protected:
  const char* DefaultMethod() const override { return ""; }
  const char* UsualLook() const override { return "toggle"; }
  void Draw(Painter& _painter) override;

 private:
  void EndOthers();

  FIELDS(Toggle, Tab, (float, m_value) (std::string, m_group));
};
