#pragma once
#include "engine/scene/component.hpp"

// A slot that can show a thing by its row alone, whether or not the player has it.
class TableSlot : public Component {
 public:
  virtual void InitializeTable(int32_t /*id*/) {}

  FIELDS(TableSlot, Component);
};
