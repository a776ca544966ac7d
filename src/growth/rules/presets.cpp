#include "balance/index/contents.hpp"
#include "balance/index/skills.hpp"
#include "growth/rules/rule.hpp"
#include "net/protocol/encode.hpp"

// Sets that players prepare: skills and companions for each kind of battle, and which of several is in use.
namespace Growth {

using namespace TableManager;

namespace {

constexpr int32_t PresetCount = 5;

void RequirePresets(int32_t _contents) {
  const auto row = Contents::GetContents(ContentsType(_contents));
  Require(row && row->PresetEnable);
}

template <class Read>
auto Decode(Read _read, const std::string& _text) {
  try {
    return _read(_text);
  } catch (const BadInput&) {
    throw Refusal{ErrorCode::WRONG_REQUEST};
  }
}

// Ids of things that the player has, each at most once; 0 leaves a place empty.
template <class Items>
void RequireOwnedOnce(const List<int32_t>& _ids, size_t _most, const Items& _items, ErrorCode _else) {
  Require(_ids.size() <= _most);
  for (const int32_t id : _ids) {
    if (id == 0) continue;
    Require(std::ranges::count(_ids, id) == 1);
    const auto* item = Find(_items, id);
    Require(item && item->lv > 0, _else);
  }
}

// The first record like this one is replaced, or a new one comes last.
template <class Item, class IsSame>
void Store(List<Item>& _items, const Item& _item, IsSame _isSame) {
  const auto place = std::ranges::find_if(_items, _isSame);
  if (place == _items.end()) _items.push_back(_item);
  else *place = _item;
}

}

static ResSkillPreset SetSkills(const ReqSkillPreset& _request, Step& _step) {
  RequirePresets(_request.type);
  Require(_request.slot >= 0 && _request.slot < PresetCount);
  SSkillPresetData preset;
  preset.contents = _request.type;
  preset.slot = _request.slot;
  preset.items = Decode(&SHelper_Decode::SkillPresetItems, _request.items);
  Require(preset.items.size() == 2 && preset.items[0].style != preset.items[1].style);
  for (const SSkillPresetDataItem& item : preset.items) {
    const StyleType style{item.style};
    Require(style == StyleType::OneHandMeele || style == StyleType::Magician);
    for (const int32_t id : item.tableids)
      Require(id == 0 || (Skill::GetSkillStyleType(id) == style && Skill::GetUseSkillType(id) == SkillType::ActiveSkill));
    RequireOwnedOnce(item.tableids, 4, _step.state.skills, ErrorCode::NOT_ENOUGH_SKILL);
  }
  Store(_step.state.preset.skill, preset,
        [&](const SSkillPresetData& _each) { return _each.contents == preset.contents && _each.slot == preset.slot; });
  _step.Count(ConditionType::SkillEquipAnyone, 1);
  for (const SSkillPresetDataItem& item : preset.items)
    for (const int32_t id : item.tableids)
      if (id > 0) _step.Count(ConditionType::SkillEquipGrade, 1, {ToText(Skill::FindSkillBaseWithID(id)->Grade)});
  return {};
}
RULE(Skill_Preset, SetSkills);

static ResCompanionPreset SetCompanions(const ReqCompanionPreset& _request, Step& _step) {
  RequirePresets(_request.type);
  SCompanionPresetData preset;
  preset.contents = _request.type;
  preset.items = Decode([](const std::string& _text) { return SHelper_Decode::IntList(_text); }, _request.items);
  RequireOwnedOnce(preset.items, 3, _step.state.companions, ErrorCode::NOT_ENOUGH_COMPANION);
  Store(_step.state.preset.companion, preset, [&](const SCompanionPresetData& _each) { return _each.contents == preset.contents; });
  _step.Count(ConditionType::CompanionEquip, 1);
  ResCompanionPreset reply;
  reply.preset = preset;
  return reply;
}
RULE(Companion_Preset, SetCompanions);

static ResPresetSelect Select(const ReqPresetSelect& _request, Step& _step) {
  Require(!MembersOf(PresetItemType()).NameOf(_request.type).empty());
  RequirePresets(_request.item);
  Require(_request.slot >= 0 && _request.slot < PresetCount);
  SCommonPresetIndexData chosen;
  chosen.contents = _request.item;
  chosen.item = _request.type;
  chosen.slot = _request.slot;
  Store(_step.state.preset.index, chosen,
        [&](const SCommonPresetIndexData& _each) { return _each.contents == chosen.contents && _each.item == chosen.item; });
  ResPresetSelect reply;
  reply.pindex = chosen;
  return reply;
}
RULE(Preset_Select, Select);

}
