#pragma once
#include "engine/scene/node.hpp"

// A part that code makes as often as it needs.
class Template : public Component {
 public:
  Node& Copy(Node& _parent);  // ready and shown
  void Clear(Node& _parent);  // takes everything else out of it
  template <class T>
  T& Copy(Node& _parent) {
    return *Copy(_parent).Get<T>();
  }

  FIELDS(Template, Component, (std::string, m_copy));
};
