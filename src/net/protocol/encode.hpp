#pragma once
#include "net/protocol/growth_states.hpp"

// Lists as the text of one field in a request. Records travel there as JSON.
namespace Share::Define {

namespace SHelper_Encode {
std::string IntList(const List<int32_t>& _numbers);                              // 3;4;9
std::string SkillPresetItems(const List<SSkillPresetDataItem>& _items);          // style,skill,skill;style,skill
std::string PickupArmorGacha(const List<EquipmentType>& _types);                 // 2;4
std::string RewardAdCustomData(const std::string& _baseUrl, int64_t _playerid);  // what the ad service confirms
}  // namespace SHelper_Encode

// The way back. Both throw BadInput.
namespace SHelper_Decode {
List<int32_t> IntList(std::string_view _text, char _separator = ';');
List<SSkillPresetDataItem> SkillPresetItems(std::string_view _text);
}  // namespace SHelper_Decode

}  // namespace Share::Define
