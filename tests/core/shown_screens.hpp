#pragma once
#include "core/screens.hpp"

#include <set>

// Stands in for the windows: remembers what is open and what was asked, and answers for the player.
class ShownScreens : public Screens {
 public:
  ShownScreens() : m_before(Screens::Use(this)) {}
  ~ShownScreens() override { Screens::Use(m_before); }

  void Open(const std::string& _name, GuiLayer, const std::vector<int32_t>&) override { open.insert(_name); }
  void Close(const std::string& _name) override { open.erase(_name); }
  bool IsOpen(const std::string& _name) override { return open.contains(_name); }
  void HideAll(bool) override { open.clear(); }
  void Toast(const std::string& _text, float) override { toasts.push_back(_text); }
  void Ask(MessageBox _box) override { boxes.push_back(std::move(_box)); }

  void Answer(bool _confirms = true) {  // the box that was asked last
    const MessageBox box = boxes.at(boxes.size() - 1);
    boxes.pop_back();
    (_confirms ? box.onConfirm : box.onCancel)();
  }

  std::set<std::string> open;
  std::vector<std::string> toasts;
  std::vector<MessageBox> boxes;

 private:
  Screens* m_before;
};
