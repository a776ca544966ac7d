#pragma once
#include "engine/scene/node.hpp"

// The badge that a row of an event table asks for by name, on one place of the screen.
class EventBadge {
 public:
  template <class Row>
  void Show(Node& _place, const Row& _row) {
    Show(_place, _row.RedDotComponent, _row.RedDotParams);
  }

 private:
  void Show(Node& _place, const std::string& _kind, const List<std::string>& _params);

  Ref<Component> m_badge;
};
