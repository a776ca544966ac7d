#pragma once
#include "engine/draw/display.hpp"
#include "net/services/desktop.hpp"

// The desktop around the game's window.
class WindowDesktop : public Desktop {
 public:
  explicit WindowDesktop(Display& _display) : m_display(_display) { Desktop::Use(this); }
  ~WindowDesktop() override { Desktop::Use(nullptr); }

  void OpenPage(const std::string& _address) override;
  void ShowNotice(const std::string& _title, const std::string& _text) override;
  void SetIcon(const std::string& _sprite) override;

 private:
  Display& m_display;
};
