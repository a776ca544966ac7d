#include "engine/ui/tab.hpp"

REGISTER(Component, Tab);

void Tab::Draw(Painter& _painter) {
  if (Look() == "tab") DrawTab(_painter, m_on);
  else ExtensionButton::Draw(_painter);
}

void Tab::DrawTab(Painter& _painter, bool _isOn) {
  const Rect place = Whole();
  const std::string look = _isOn ? "tab-selected" : "tab";
  _painter.state.ink = FromText<Color>(_isOn ? "brown" : "soft").value_or(Color());
  _painter.DrawLook(look, place);
  if (const Ref<LocalizeString> words = Label()) words->Write(_painter, place.Inside(4, 0, 4, 2), look);
}
