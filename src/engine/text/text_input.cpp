#include "engine/text/text_input.hpp"

#include "base/unicode.hpp"

#include <utf8proc.h>

#include <algorithm>
#include <vector>

namespace {
// For each letter whether the caret may stand before it.
std::vector<char> Stops(const std::u32string& _letters) {
  std::vector<char> stops(_letters.size(), true);
  int32_t state = 0;
  for (size_t i = 1; i < _letters.size(); i++)
    stops[i] = utf8proc_grapheme_break_stateful(static_cast<int32_t>(_letters[i - 1]), static_cast<int32_t>(_letters[i]), &state);
  return stops;
}
}

// Copied texts may have several lines.
static std::string InOneLine(std::string_view _text) {
  std::string line;
  for (const char letter : _text.substr(0, _text.find_last_not_of("\r\n") + 1)) line += letter == '\n' ? ' ' : letter;
  return line;
}

std::string TextInput::GetText() const { return Unicode::Text(m_letters); }

void TextInput::SetText(std::string_view _text) {
  m_letters.clear();
  m_caret = m_anchor = 0;
  Type(_text);
}

void TextInput::Type(std::string_view _text) {
  if (m_caret != m_anchor) Erase(false);
  m_composed.clear();
  size_t units = 0;
  for (char32_t letter : m_letters) units += Unicode::Units(letter);
  const std::string seen = Unicode::WithoutHidden(InOneLine(_text));
  const std::u32string letters = Unicode::Letters(limit ? Unicode::Cut(seen, limit - std::min(units, limit)) : seen);
  m_letters.insert(m_caret, letters);
  m_anchor = m_caret += letters.size();
}

void TextInput::Compose(std::string_view _text) {
  if (!_text.empty() && m_caret != m_anchor) Erase(false);
  m_composed = Unicode::Letters(Unicode::WithoutHidden(_text));
}

void TextInput::Finish() {
  if (!m_composed.empty()) Type(Unicode::Text(m_composed));
}

void TextInput::Erase(bool _isBehindCaret) {
  if (m_caret == m_anchor) m_anchor = _isBehindCaret ? Next(m_caret) : Before(m_caret);
  const size_t begin = SelectionBegin();
  m_letters.erase(begin, SelectionEnd() - begin);
  m_caret = m_anchor = begin;
}

void TextInput::Move(Step _step, bool _isSelecting) {
  const bool isLeaving = m_caret != m_anchor && !_isSelecting;  // an arrow leaves a selection at its side
  switch (_step) {
    case Step::Left: m_caret = isLeaving ? SelectionBegin() : Before(m_caret); break;
    case Step::Right: m_caret = isLeaving ? SelectionEnd() : Next(m_caret); break;
    case Step::Begin: m_caret = 0; break;
    case Step::End: m_caret = m_letters.size(); break;
  }
  if (!_isSelecting) m_anchor = m_caret;
}

void TextInput::MoveTo(size_t _place, bool _isSelecting) {
  if (_place > m_caret) _place = std::max(m_caret, _place - std::min(_place, m_composed.size()));
  m_caret = std::min(_place, m_letters.size());
  if (m_caret > 0) m_caret = Next(Before(m_caret));  // never within a letter
  if (!_isSelecting) m_anchor = m_caret;
}

void TextInput::SelectAll() {
  m_anchor = 0;
  m_caret = m_letters.size();
}

std::string TextInput::Selected() const { return Unicode::Text(m_letters.substr(SelectionBegin(), SelectionEnd() - SelectionBegin())); }

std::u32string TextInput::Shown() const {
  std::u32string shown = m_letters;
  return shown.insert(m_caret, m_composed);
}
size_t TextInput::SelectionBegin() const { return std::min(m_caret, m_anchor); }
size_t TextInput::SelectionEnd() const { return std::max(m_caret, m_anchor); }

size_t TextInput::Next(size_t _place) const {
  const std::vector<char> stops = Stops(m_letters);
  do _place++;
  while (_place < stops.size() && !stops[_place]);
  return std::min(_place, stops.size());
}
size_t TextInput::Before(size_t _place) const {
  const std::vector<char> stops = Stops(m_letters);
  if (_place == 0) return 0;
  do _place--;
  while (!stops[_place]);
  return _place;
}
