/*
 * Turns UTF-8 into letters and back. The readers take a view by value and let Take eat it letter
 * by letter until it is empty, so all of them judge damaged bytes alike. CutBytes and LowerCase
 * look at single bytes instead and decode nothing.
 */
#include "base/unicode.hpp"

char32_t Unicode::Take(std::string_view& _text) {
  // Places past the end read as 0, which is no continuation byte, so a letter cut off by the end
  // fails the check below.
  const auto at = [&](size_t _place) { return static_cast<unsigned char>(_place < _text.size() ? _text[_place] : 0); };
  const unsigned char first = at(0);
  const size_t length = first < 0x80 ? 1 : first >= 0xF0 ? 4 : first >= 0xE0 ? 3 : 2;
  // The shift keeps just the payload bits of the first byte. E2 82 AC has length 3: 0x02, then
  // 0x82, then 0x20AC.
  char32_t letter = length == 1 ? first : first & (0x7Fu >> length);
  bool isWhole = first < 0x80 || (first >= 0xC2 && first <= 0xF4);
  for (size_t i = 1; i < length && isWhole; i++) {
    isWhole = (at(i) & 0xC0) == 0x80;
    letter = letter << 6 | (at(i) & 0x3Fu);
  }
  // Longer forms than needed, halves of pairs and what lies beyond the last letter.
  constexpr char32_t smallest[] = {0, 0, 0x80, 0x800, 0x10000};
  if (!isWhole || letter < smallest[length] || (letter >= 0xD800 && letter < 0xE000) || letter > 0x10FFFF) {
    // Only one byte goes, so reading resumes at the next one and a good letter behind the damage
    // is kept.
    _text.remove_prefix(1);
    return Damaged;
  }
  _text.remove_prefix(length);
  return letter;
}

void Unicode::Append(std::string& _text, char32_t _letter) {
  const auto byte = [&](char32_t _bits) { _text += static_cast<char>(_bits); };
  const auto more = [&](int _shift) { byte(0x80 | (_letter >> _shift & 0x3F)); };
  if (_letter < 0x80) return byte(_letter);
  if (_letter < 0x800) return byte(0xC0 | _letter >> 6), more(0);
  if (_letter < 0x10000) return byte(0xE0 | _letter >> 12), more(6), more(0);
  byte(0xF0 | _letter >> 18), more(12), more(6), more(0);
}

std::u32string Unicode::Letters(std::string_view _text) {
  std::u32string letters;
  // A letter takes at least one byte, so this is always enough.
  letters.reserve(_text.size());
  while (!_text.empty()) letters += Take(_text);
  return letters;
}

std::string Unicode::Text(std::u32string_view _letters) {
  std::string text;
  for (char32_t letter : _letters) Append(text, letter);
  return text;
}

size_t Unicode::Length(std::string_view _text) {
  size_t units = 0;
  while (!_text.empty()) units += Units(Take(_text));
  return units;
}

std::string_view Unicode::Cut(std::string_view _text, size_t _longest) {
  std::string_view rest = _text;
  for (size_t units = 0; !rest.empty();) {
    const size_t place = _text.size() - rest.size();
    units += Units(Take(rest));
    // The place was noted before the letter was taken, so a letter that crosses the limit is left
    // out whole: "a" and an emoji cut to 2 units leave "a".
    if (units > _longest) return _text.substr(0, place);
  }
  return _text;
}

std::string_view Unicode::CutBytes(std::string_view _text, size_t _longest) {
  // Also guarantees that the byte at _longest exists for the loop, which steps back to the start
  // of a letter.
  if (_text.size() <= _longest) return _text;
  while (_longest > 0 && (_text[_longest] & 0xC0) == 0x80) _longest--;
  return _text.substr(0, _longest);
}

bool Unicode::IsHidden(char32_t _letter) {
  return _letter < 0x20 || (_letter >= 0x7F && _letter < 0xA0) || _letter == 0x200E || _letter == 0x200F ||
         (_letter >= 0x202A && _letter <= 0x202E) || (_letter >= 0x2066 && _letter <= 0x2069);
}

std::string Unicode::WithoutHidden(std::string_view _text) {
  std::string seen;
  while (!_text.empty())
    if (const char32_t letter = Take(_text); !IsHidden(letter)) Append(seen, letter);
  return seen;
}

bool Unicode::IsBlank(std::string_view _text) {
  // An empty text counts as blank.
  return std::ranges::all_of(Letters(_text), [](char32_t _letter) {
    return _letter == ' ' || _letter == 0xA0 || _letter == 0x115F || _letter == 0x1160 || (_letter >= 0x2000 && _letter <= 0x200D) ||
           _letter == 0x202F || _letter == 0x205F || _letter == 0x2060 || _letter == 0x2800 || _letter == 0x3000 || _letter == 0x3164 ||
           _letter == 0xFEFF || _letter == 0xFFA0;
  });
}

std::string LowerCase(std::string_view _text) {
  std::string lower(_text);
  for (char& letter : lower)
    if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter + 'a' - 'A');
  return lower;
}
