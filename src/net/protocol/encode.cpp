/*
 * Turns lists into the short text of one request field and back again. Encoding goes through Join
 * and decoding through Split, which cut on the same separators: a semicolon between entries and,
 * in skill presets, a comma inside an entry. Decoding throws BadInput at the first bad part, so a
 * caller gets a whole list or none.
 */
#include "net/protocol/encode.hpp"

namespace Share::Define {

namespace {
// Puts the separator before each item but the first, which it knows by its address, so equal
// values such as 3;3 still join rightly. An empty list gives an empty text.
template <class Items, class TextOf>
std::string Join(const Items& _items, char _separator, TextOf _textOf) {
  std::string text;
  for (const auto& item : _items) {
    if (&item != &*_items.begin()) text += _separator;
    text += _textOf(item);
  }
  return text;
}

// The parts are views into the caller's text, which must outlive them. A closing separator adds no
// empty part: "3;4;" gives 3 and 4, while "3;;4" has an empty one in the middle.
List<std::string_view> Split(std::string_view _text, char _separator) {
  List<std::string_view> parts{};
  while (!_text.empty()) {
    const size_t end = std::min(_text.find(_separator), _text.size());
    parts.push_back(_text.substr(0, end));
    // At the last part end is already the size, and remove_prefix must not go beyond it.
    _text.remove_prefix(std::min(end + 1, _text.size()));
  }
  return parts;
}

std::string NumberText(int32_t _number) { return std::to_string(_number); }
}  // namespace

std::string SHelper_Encode::IntList(const List<int32_t>& _numbers) { return Join(_numbers, ';', NumberText); }

std::string SHelper_Encode::SkillPresetItems(const List<SSkillPresetDataItem>& _items) {
  return Join(_items, ';', [](const SSkillPresetDataItem& _item) {
    // A style without skills is written without a comma: style 3 alone is "3", with skills 20 and
    // 21 it is "3,20,21".
    return NumberText(_item.style) + (_item.tableids.empty() ? "" : ",") + Join(_item.tableids, ',', NumberText);
  });
}

std::string SHelper_Encode::PickupArmorGacha(const List<EquipmentType>& _types) {
  return Join(_types, ';', [](EquipmentType _type) { return NumberText(static_cast<int32_t>(_type)); });
}

std::string SHelper_Encode::RewardAdCustomData(const std::string& _baseUrl, int64_t _playerid) {
  return _baseUrl + ";" + std::to_string(_playerid);
}

List<int32_t> SHelper_Decode::IntList(std::string_view _text, char _separator) {
  List<int32_t> numbers;
  numbers.clear();
  for (std::string_view part : Split(_text, _separator)) {
    const std::optional<int32_t> number = FromText<int32_t>(part);
    if (!number) throw BadInput("a list with something else than numbers");
    numbers.push_back(*number);
  }
  return numbers;
}

List<SSkillPresetDataItem> SHelper_Decode::SkillPresetItems(std::string_view _text) {
  List<SSkillPresetDataItem> items;
  items.clear();
  for (std::string_view part : Split(_text, ';')) {
    List<int32_t> numbers = IntList(part, ',');
    // An empty entry between two semicolons ends here, since Split finds no numbers in it.
    if (numbers.empty()) throw BadInput("skills without a style");
    SSkillPresetDataItem item;
    item.style = numbers[0];
    item.tableids = numbers;
    // The copy still begins with the style, so "3,20,21" leaves 20 and 21.
    item.tableids.Edit().erase(item.tableids.begin());
    items.push_back(std::move(item));
  }
  return items;
}

}  // namespace Share::Define
