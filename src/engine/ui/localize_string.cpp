#include "engine/ui/localize_string.hpp"

#include "engine/assets/localize_manager.hpp"
#include "engine/ui/layouts.hpp"

REGISTER(Component, LocalizeString);

void LocalizeString::OnCreated() { ListenAlways(LocalizeManager::OnLocalizeChangeEvent, &LocalizeString::Forget); }

void LocalizeString::SetLocaleKey(const std::string& _key, const std::vector<std::string>& _arguments) {
  m_text = _key;
  m_literal.clear();
  SetParam(_arguments);
}

void LocalizeString::SetParam(const std::vector<std::string>& _arguments) {
  m_arguments = _arguments;
  Forget();
}

void LocalizeString::SetCustomText(const std::string& _text) {
  if (m_text.empty() && m_literal == _text) return;  // counters write the same text again and again
  m_text.clear();
  m_arguments.clear();
  m_literal = _text;
  Forget();
}

std::string LocalizeString::GetText() {
  return m_text.empty() ? m_literal : LocalizeManager::Instance().GetLocalizeStr(m_text, m_arguments);
}

void LocalizeString::SetColor(Color _color) {
  m_color = _color;
  if (_color.a == 0) m_color = {_color.r, _color.g, _color.b, 1};  // 0 stands for the color of the style
}
void LocalizeString::SetColor(const std::string& _html) { SetColor(FromText<Color>(_html).value_or(Color())); }

void LocalizeString::SetStyle(const std::string& _style) {
  m_style = _style;
  m_color = {0, 0, 0, 0};
}

LetterStyle LocalizeString::Letters(const std::string& _style) const {
  LetterStyle style = Layouts::Get().Style(m_style.empty() ? _style : m_style);
  if (!m_font.empty()) style.font = m_font == "display" ? FontSymbol::Font_Number : FontSymbol::Font_Default;
  if (m_size > 0) style.size = m_size;
  if (m_outline >= 0) style.outline = m_outline;
  if (m_color.a) style.color = m_color;
  const auto along = [](const std::string& _word, float _missing) {
    return _word.empty() ? _missing : _word == "center" || _word == "middle" ? .5f : _word == "right" || _word == "bottom" ? 1.f : 0.f;
  };
  style.alignX = m_alignX >= 0 ? m_alignX : along(m_align, style.alignX);
  style.alignY = along(m_valign, .5f);
  style.lines = m_lines;
  return style;
}

const TextLines& LocalizeString::Fit(const LetterStyle& _style, float _width) {
  if (!m_isShaped || m_shapedFont != _style.font) {
    m_letters = Fonts::Get().Shape(GetText(), _style.font, _style.size);
    m_shapedFont = _style.font;
    m_isShaped = true;
    m_fittedWidth = -1;
  }
  if (m_fittedWidth != _width || m_fittedSize != _style.size) {
    m_fitted = Fonts::Fit(m_letters, _style, _width);
    m_fittedWidth = _width, m_fittedSize = _style.size;
  }
  return m_fitted;
}

Vector2 LocalizeString::GetPreferredSize() {
  const TextLines& lines = Fit(Letters("body"), m_lines > 1 ? GetSize().x : 1e9f);
  return {std::ceil(lines.Width()), lines.Height()};
}

// With several lines at most as wide as drawn, and higher if it must.
Rect LocalizeString::Fitted(const Rect& _place) {
  const LetterStyle style = Letters("body");
  const TextLines& lines = Fit(style, m_lines > 1 ? _place.w : 1e9f);
  const float width = std::ceil(lines.Width());
  return {_place.x + (_place.w - width) * style.alignX, _place.y, width, std::max(_place.h, m_lines > 1 ? lines.Height() : 0)};
}

void LocalizeString::Draw(Painter& _painter) {
  LetterStyle style = Letters("body");
  if (m_flat && !m_color.a && _painter.state.ink.a) style.color = _painter.state.ink;
  _painter.Write(m_letters, Fit(style, Whole().w + .5f), style, Whole());
}

void LocalizeString::Write(Painter& _painter, const Rect& _place, const std::string& _style, float _size) {
  LetterStyle style = Letters(_style);
  if (m_size <= 0 && _size > 0) style.size = _size;
  const TextLines& lines = Fit(style, _place.w);
  _painter.Write(m_letters, lines, style, _place);
}
