#include "engine/skeleton/skeleton_data.hpp"

#include "base/json_value.hpp"

#include <algorithm>

namespace {
template <class List>
int IndexOf(const List& _all, std::string_view _name) {
  for (size_t i = 0; i < _all.size(); i++)
    if (_all[i].name == _name) return static_cast<int>(i);
  return -1;
}

template <class List>
size_t Known(const List& _all, const JsonValue& _name) {
  const int index = IndexOf(_all, _name.Text());
  if (index < 0) throw BadInput("nothing is called " + _name.Text());
  return static_cast<size_t>(index);
}

std::string TextOrNone(const JsonValue& _value) { return _value.IsNull() ? "" : _value.Text(); }

Easing ReadEasing(const JsonValue& _key, size_t _at) {
  if (_at >= _key.Items().size()) return Easing::Straight;
  const std::string& name = _key[_at].Text();
  if (name == "in") return Easing::In;
  if (name == "out") return Easing::Out;
  if (name == "both") return Easing::Both;
  if (name == "step") return Easing::Step;
  throw BadInput("no easing " + name);
}

void CheckTimes(const auto& _keys, auto _time) {
  if (_keys.empty()) throw BadInput("no keys");
  if (!std::is_sorted(_keys.begin(), _keys.end(), [&](const auto& _a, const auto& _b) { return _time(_a) < _time(_b); }))
    throw BadInput("keys are not in the order of time");
}

MovementTrack ReadTrack(const JsonValue& _keys, size_t _values) {
  MovementTrack track;
  for (const JsonValue& key : _keys.Items()) {
    MovementKey& added = track.emplace_back();
    added.time = key[0].Number();
    for (size_t i = 0; i < _values; i++) added.values[i] = key[i + 1].Number();
    added.easing = ReadEasing(key, _values + 1);
  }
  CheckTimes(track, [](const MovementKey& _key) { return _key.time; });
  return track;
}

MovementTrack ReadTints(const JsonValue& _keys) {
  MovementTrack track;
  for (const JsonValue& key : _keys.Items()) {
    const auto color = FromText<Color>(key[1].Text());
    if (!color) throw BadInput("no color " + key[1].Text());
    const auto share = [](uint8_t _part) { return static_cast<float>(_part); };
    track.push_back({key[0].Number(), {share(color->r), share(color->g), share(color->b), share(color->a)}, ReadEasing(key, 2)});
  }
  CheckTimes(track, [](const MovementKey& _key) { return _key.time; });
  return track;
}

template <class T, class Convert>
Movement::Steps<T> ReadSteps(const JsonValue& _keys, Convert _convert) {
  Movement::Steps<T> steps;
  for (const JsonValue& key : _keys.Items()) steps.emplace_back(key[0].Number(), _convert(key[1]));
  CheckTimes(steps, [](const auto& _step) { return _step.first; });
  return steps;
}

// The listed slots move to the front, in this order.
std::vector<size_t> ReadOrder(const JsonValue& _front, const std::vector<SkeletonData::Slot>& _slots) {
  std::vector<size_t> front, all;
  if (!_front.IsNull())
    for (const JsonValue& slot : _front.Items()) front.push_back(Known(_slots, slot));
  for (size_t i = 0; i < _slots.size(); i++)
    if (std::find(front.begin(), front.end(), i) == front.end()) all.push_back(i);
  all.insert(all.end(), front.begin(), front.end());
  if (all.size() != _slots.size()) throw BadInput("a slot is listed twice");
  return all;
}

// Calls for each member and puts its name before the fault that one has.
template <class Work>
void Each(const JsonValue& _object, std::string_view _list, Work _work) {
  const JsonValue* list = _object.Find(_list);
  if (!list) return;
  for (const auto& [name, value] : list->GetMembers()) try {
      _work(name, value);
    } catch (const BadInput& error) {
      throw BadInput(std::string(_list) + " " + name + ": " + error.what());
    }
}

Movement ReadMovement(const std::string& _name, const JsonValue& _json, const SkeletonData& _data) {
  Movement movement;
  movement.name = _name;
  movement.length = std::max(0.f, _json["length"].Number());
  movement.bones.resize(_data.bones.size());
  movement.slots.resize(_data.slots.size());
  const auto bone = [&](const std::string& _bone) -> Movement::OfBone& {
    const int index = IndexOf(_data.bones, _bone);
    if (index < 0) throw BadInput("no such bone");
    return movement.bones[static_cast<size_t>(index)];
  };
  const auto slot = [&](const std::string& _slot) -> Movement::OfSlot& {
    const int index = IndexOf(_data.slots, _slot);
    if (index < 0) throw BadInput("no such slot");
    return movement.slots[static_cast<size_t>(index)];
  };
  Each(_json, "turn", [&](const std::string& _bone, const JsonValue& _keys) { bone(_bone).turn = ReadTrack(_keys, 1); });
  Each(_json, "move", [&](const std::string& _bone, const JsonValue& _keys) { bone(_bone).move = ReadTrack(_keys, 2); });
  Each(_json, "size", [&](const std::string& _bone, const JsonValue& _keys) { bone(_bone).size = ReadTrack(_keys, 2); });
  Each(_json, "tint", [&](const std::string& _slot, const JsonValue& _keys) { slot(_slot).tint = ReadTints(_keys); });
  Each(_json, "show",
       [&](const std::string& _slot, const JsonValue& _keys) { slot(_slot).show = ReadSteps<std::string>(_keys, TextOrNone); });
  if (const JsonValue* order = _json.Find("order"))
    movement.order = ReadSteps<std::vector<size_t>>(*order, [&](const JsonValue& _front) { return ReadOrder(_front, _data.slots); });
  if (const JsonValue* events = _json.Find("events")) movement.events = ReadSteps<std::string>(*events, TextOrNone);
  return movement;
}
}

const Attachment* Skin::Find(size_t _slot, std::string_view _name) const {
  if (_slot < m_slots.size())
    for (const Attachment& attachment : m_slots[_slot])
      if (attachment.name == _name) return &attachment;
  return nullptr;
}

void Skin::Set(size_t _slot, Attachment _attachment) {
  if (_slot >= m_slots.size()) m_slots.resize(_slot + 1);
  std::erase_if(m_slots[_slot], [&](const Attachment& _old) { return _old.name == _attachment.name; });
  m_slots[_slot].push_back(std::move(_attachment));
}

std::shared_ptr<const SkeletonData> SkeletonData::Read(std::string_view _json) {
  const JsonValue json = JsonValue::Parse(_json);
  auto data = std::make_shared<SkeletonData>();
  data->name = json["name"].Text();
  data->unit = json["unit"].Number();
  if (data->unit <= 0) throw BadInput("unit must be above 0");
  for (const JsonValue& bone : json["bones"].Items()) {
    const bool isRoot = bone.Items().size() < 2 || bone[1].IsNull();
    const int parent = isRoot ? -1 : static_cast<int>(Known(data->bones, bone[1]));
    data->bones.push_back(
        {bone[0].Text(), parent, bone.NumberAt(2, 0), bone.NumberAt(3, 0), bone.NumberAt(4, 0), bone.NumberAt(5, 1), bone.NumberAt(6, 1)});
  }
  for (const JsonValue& slot : json["slots"].Items())
    data->slots.push_back({slot[0].Text(), Known(data->bones, slot[1]), TextOrNone(slot[2])});
  Each(json, "skins", [&](const std::string& _name, const JsonValue& _slots) {
    Skin skin;
    for (const auto& [slot, attachments] : _slots.GetMembers()) {
      const int index = IndexOf(data->slots, slot);
      if (index < 0) throw BadInput("no slot " + slot);
      for (const auto& [name, its] : attachments.GetMembers())
        skin.Set(static_cast<size_t>(index),
                 {name, its[0].Text(),
                  Transform::Move(its.NumberAt(1, 0), its.NumberAt(2, 0)) * Transform::Turn(its.NumberAt(3, 0)) *
                      Transform::Scale(its.NumberAt(4, 1), its.NumberAt(4, 1))});
    }
    data->skins.emplace_back(_name, std::move(skin));
  });
  Each(json, "animations",
       [&](const std::string& _name, const JsonValue& _movement) { data->movements.push_back(ReadMovement(_name, _movement, *data)); });
  return data;
}

int SkeletonData::FindBone(std::string_view _name) const { return IndexOf(bones, _name); }
int SkeletonData::FindSlot(std::string_view _name) const { return IndexOf(slots, _name); }

const Skin* SkeletonData::FindSkin(std::string_view _name) const {
  for (const auto& [its, skin] : skins)
    if (its == _name) return &skin;
  return nullptr;
}

const Movement* SkeletonData::FindMovement(std::string_view _name) const {
  const int index = IndexOf(movements, _name);
  return index < 0 ? nullptr : &movements[static_cast<size_t>(index)];
}
