#pragma once
#include "core/reach.hpp"

#include <string>

// What the game asks of the desktop around it. Without a window nothing happens.
class Desktop : public Reach<Desktop> {
 public:
  virtual ~Desktop() = default;
  virtual void OpenPage(const std::string& /*address*/) {}  // in the browser
  virtual void ShowNotice(const std::string& /*title*/, const std::string& /*text*/) {}
  virtual void SetIcon(const std::string& /*sprite*/) {}  // of the window
};

// For anything but a page of the web the player reads that there is none.
void OpenWebPage(const std::string& _address);
