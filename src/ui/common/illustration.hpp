#pragma once
#include "engine/ui/layouts.hpp"

// Puts a character's picture behind what the place holds, instead of the one before. A name that nobody drew leaves it empty.
inline void ShowIllustration(Ref<Node>& _shown, Node& _place, const std::string& _layout) {
  if (_shown) _shown->Destroy();
  _shown = {};
  if (!Layouts::Get().Exists(_layout)) return;
  _shown = &Layouts::Get().Make(_layout, _place);
  _shown->SetParent(_place, 0);
}
