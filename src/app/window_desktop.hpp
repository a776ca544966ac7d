#pragma once
#include "net/services/desktop.hpp"

// The desktop around the game's window.
class WindowDesktop : public Desktop {
 public:
  WindowDesktop() { Desktop::Use(this); }
  ~WindowDesktop() override { Desktop::Use(nullptr); }

  void OpenPage(const std::string& _address) override;
  void ShowNotice(const std::string& _title, const std::string& _text) override;
};
