#include "base/sprite.hpp"

#include "base/errors.hpp"
#include "base/numbers.hpp"

#include <charconv>

namespace {
constexpr float Sprite::*Numbers[] = {&Sprite::scale, &Sprite::width,  &Sprite::height, &Sprite::margin,  &Sprite::top,
                                      &Sprite::right, &Sprite::bottom, &Sprite::left,   &Sprite::originX, &Sprite::originY};

std::string_view TakeWord(std::string_view& _line) {
  const std::string_view word = _line.substr(0, _line.find(' '));
  _line.remove_prefix(std::min(_line.size(), word.size() + 1));
  return word;
}

template <class T>
bool Take(std::string_view& _line, T& _number) {
  const std::string_view word = TakeWord(_line);
  const auto [end, error] = std::from_chars(word.begin(), word.end(), _number);
  return error == std::errc() && end == word.end() && std::isfinite(_number);
}

bool ReadSprite(std::string_view _line, Sprite& _sprite) {
  const std::optional<Color> tint = FromText<Color>(TakeWord(_line));
  bool isWhole = tint.has_value();
  for (float Sprite::*number : Numbers) isWhole = isWhole && Take(_line, _sprite.*number);
  if (!isWhole || !_line.empty()) return false;
  _sprite.tint = *tint;
  const float largest = std::max(_sprite.width, _sprite.height), pixels = largest * _sprite.scale;
  const bool isNumber = _sprite.width > 0 && _sprite.height > 0 && _sprite.scale > 0 && pixels <= SpritePixels::LargestSide;
  return isNumber && SpritePixels::Side(largest, _sprite.scale) <= SpritePixels::LargestSide;  // the border needs room, too
}
}

std::string WriteSprites(const std::map<std::string, Sprite>& _sprites) {
  std::string text;
  for (const auto& [name, sprite] : _sprites) {
    text += name + " " + ToText(sprite.tint);
    for (float Sprite::*number : Numbers) text += " " + GeneralText(sprite.*number);
    text += "\n";
  }
  return text;
}

std::unordered_map<std::string, Sprite> ReadSprites(std::string_view _text) {
  std::unordered_map<std::string, Sprite> sprites;
  while (!_text.empty()) {
    const std::string_view line = _text.substr(0, _text.find('\n'));
    _text.remove_prefix(std::min(_text.size(), line.size() + 1));
    std::string_view rest = line;
    const std::string_view name = TakeWord(rest);
    if (Sprite sprite; ReadSprite(rest, sprite)) sprites.emplace(name, sprite);
    else LogError("a damaged drawing in the list: " + std::string(line));
  }
  return sprites;
}
