#include "ui/framework/tooltip_ui.hpp"

REGISTER(Component, TooltipUI_Description);
REGISTER(Component, TooltipUI_TitleDescription);

bool TooltipUIBase::Close() {
  if (!shown) return false;
  std::exchange(shown, {})->GetNode().SetActive(false);
  return true;
}

void TooltipUIBase::SetData(const TooltipDataBase& _data) {
  constexpr float Below = 5;
  title->SetLocaleKey(_data.GetTitle(), _data.titleParamList);
  desc->SetLocaleKey(_data.GetDescription(), _data.descParamList);
  const float top = title && !_data.GetTitle().empty() ? m_top : 0;
  const float height = desc->GetPreferredSize().y;
  desc->SetPosition({0, top});
  desc->SetHeight(height);
  GetNode().Get<Element>()->SetHeight(top + height + Below);
}

void TooltipUIBase::SetPosition(Vector2 _pressed, Vector2 _canvas) {
  constexpr float FrameX = 16, FrameY = 11;  // stands out on each side
  Element& panel = *GetNode().Get<Element>();
  const auto along = [](float _at, float _size, float _frame, float _room) {
    const float place = _at + _size + _frame > _room ? _at - _size : _at;
    return std::max(std::min(place, _room - _size - _frame), _frame);
  };
  const Vector2 size = panel.GetSize();
  panel.SetPosition({along(_pressed.x, size.x, FrameX, _canvas.x), along(_pressed.y, size.y, FrameY, _canvas.y)});
}
