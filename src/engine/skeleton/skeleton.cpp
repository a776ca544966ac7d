#include "engine/skeleton/skeleton.hpp"

namespace {
// Before the first key its value holds, after the last one the last.
MovementKey At(const MovementTrack& _track, float _time, const MovementKey& _missing) {
  if (_track.empty()) return _missing;
  const auto next = std::upper_bound(_track.begin(), _track.end(), _time, [](float _t, const MovementKey& _key) { return _t < _key.time; });
  if (next == _track.begin()) return _track.front();
  MovementKey key = *(next - 1);
  if (next == _track.end()) return key;
  const float share = Eased(key.easing, (_time - key.time) / (next->time - key.time));
  for (int i = 0; i < 4; i++) key.values[i] += (next->values[i] - key.values[i]) * share;
  return key;
}

template <class T>
const T* At(const Movement::Steps<T>& _steps, float _time) {
  const T* value = nullptr;
  for (const auto& [time, its] : _steps)
    if (time <= _time || !value) value = &its;
  return value;
}
}

void Skeleton::SetData(Data _data) {
  m_data = std::move(_data);
  m_posed.assign(m_data ? m_data->bones.size() : 0, {});
  m_turns.clear();
  animation.SetData(m_data.get());
  SetSkin("default");
}

void Skeleton::SetSkin(const std::string& _name) {
  const Skin* skin = m_data ? m_data->FindSkin(_name) : nullptr;
  m_skin = skin ? *skin : Skin();
}

void Skeleton::TurnBone(int _bone, float _degrees) {
  if (!m_data || _bone < 0) return;
  m_turns.resize(m_data->bones.size());
  float& turn = m_turns.at(static_cast<size_t>(_bone));
  if (turn == _degrees) return;
  turn = _degrees;
  animation.m_version++;
}

const Transform& Skeleton::World(size_t _bone) const {
  Posed& posed = m_posed.at(_bone);
  if (posed.version == animation.m_version) return posed.world;
  posed.version = animation.m_version;

  const SkeletonData::Bone& bone = m_data->bones[_bone];
  float x = bone.x, y = bone.y, angle = bone.angle, scaleX = bone.scaleX, scaleY = bone.scaleY;
  if (const Movement* movement = animation.m_current.movement) {
    const auto& [turn, move, size] = movement->bones[_bone];
    const float time = animation.m_time;
    const MovementKey moved = At(move, time, {}), sized = At(size, time, {0, {1, 1}});
    x += moved.values[0];
    y += moved.values[1];
    angle += At(turn, time, {}).values[0];
    scaleX *= sized.values[0];
    scaleY *= sized.values[1];
  }
  if (!m_turns.empty()) angle += m_turns[_bone];
  const Transform own = Transform::Move(x, y) * Transform::Turn(angle) * Transform::Scale(scaleX, scaleY);
  posed.world = bone.parent < 0 ? own : World(static_cast<size_t>(bone.parent)) * own;
  return posed.world;
}

Vector2 Skeleton::BonePosition(int _bone) const {
  if (!m_data || _bone < 0) return {};
  const Transform& world = World(static_cast<size_t>(_bone));
  return Vector2{m_isMirrored ? -world.x : world.x, world.y} / m_data->unit;
}

const Attachment* Skeleton::Shown(size_t _slot) const {
  const Movement* movement = animation.m_current.movement;
  const std::string* name = movement ? At(movement->slots[_slot].show, animation.m_time) : nullptr;
  if (!name) name = &m_data->slots[_slot].shown;
  if (name->empty()) return nullptr;
  if (const Attachment* worn = m_skin.Find(_slot, *name)) return worn;
  const Skin* common = m_data->FindSkin("default");
  return common ? common->Find(_slot, *name) : nullptr;
}

void Skeleton::GetParts(std::vector<Part>& _parts) const {
  _parts.clear();
  if (!m_data) return;
  const Movement* movement = animation.m_current.movement;
  const std::vector<size_t>* order = movement ? At(movement->order, animation.m_time) : nullptr;
  for (size_t i = 0; i < m_data->slots.size(); i++) {
    const size_t slot = order ? (*order)[i] : i;
    const Attachment* attachment = Shown(slot);
    if (!attachment) continue;
    Color tint;
    if (movement && !movement->slots[slot].tint.empty()) {
      const MovementKey key = At(movement->slots[slot].tint, animation.m_time, {});
      const auto part = [&](int _i) { return static_cast<uint8_t>(std::clamp(key.values[_i] + 0.5f, 0.f, 255.f)); };
      tint = {part(0), part(1), part(2), part(3)};
    }
    _parts.push_back({&attachment->sprite, World(m_data->slots[slot].bone) * attachment->place, tint});
  }
}
