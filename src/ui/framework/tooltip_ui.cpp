#include "ui/framework/tooltip_ui.hpp"

REGISTER(Component, TooltipUI_Description);
REGISTER(Component, TooltipUI_TitleDescription);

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
  Element& panel = *GetNode().Get<Element>();
  const Vector2 size = panel.GetSize();
  const bool isLeft = _pressed.x + size.x > _canvas.x, isAbove = _pressed.y + size.y > _canvas.y;
  panel.SetPosition({_pressed.x - (isLeft ? size.x : 0), _pressed.y - (isAbove ? size.y : 0)});
}
