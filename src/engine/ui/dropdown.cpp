#include "engine/ui/dropdown.hpp"

REGISTER(Component, Dropdown);

void Dropdown::SetOptions(const std::vector<std::string>& _keys) {
  m_options = _keys;
  m_value = 0;
}

void Dropdown::SetValue(int32_t _index) {
  if (_index == m_value) return;
  m_value = _index;
  ChangeEvent.Raise(_index);
}

void Dropdown::Draw(Painter& _painter) {
  const Rect place = Whole();
  _painter.DrawLook("dropdown", place);
  if (const Ref<LocalizeString> words = Label()) words->Write(_painter, place.Inside(14, 0, 14, 0), "body");
  _painter.DrawLook("arrow-down", {place.w - 27, place.h / 2 - 5, 16, 12});
}
