#include "engine/skeleton/animation_state.hpp"

#include <cmath>

void AnimationState::SetData(const SkeletonData* _data) {
  m_data = _data;
  Clear();
}

AnimationState::Entry AnimationState::Find(const std::string& _name, bool _isLoop) const {
  const Movement* movement = m_data ? m_data->FindMovement(_name) : nullptr;
  if (m_data && !movement) LogInfo("the figure " + m_data->name + " has no movement " + _name);
  return {_name, movement, _isLoop && movement};
}

void AnimationState::Begin(Entry _entry) {
  m_current = std::move(_entry);
  m_time = 0;
  m_isFresh = true;
  m_hasEnded = false;
  m_started++;
  m_version++;
}

void AnimationState::Play(const std::string& _name, bool _isLoop) {
  m_next.clear();
  Begin(Find(_name, _isLoop));
}

void AnimationState::PlayNext(const std::string& _name, bool _isLoop) {
  if (m_current.name.empty()) Play(_name, _isLoop);
  else m_next.push_back(Find(_name, _isLoop));
}

void AnimationState::Clear() {
  m_next.clear();
  Begin({});
}

void AnimationState::SetTime(float _time) {
  m_time = std::clamp(_time, 0.f, Length());
  m_version++;
}

bool AnimationState::RaiseEvents(float _from, float _to) {
  const uint32_t started = m_started;
  const Movement* movement = m_current.movement;
  if (!movement) return true;
  for (size_t i = 0; i < movement->events.size() && m_started == started; i++) {
    const auto& [time, name] = movement->events[i];
    if (time <= _to && (time > _from || (m_isFresh && time == 0))) NamedEvent.Raise(name);
  }
  return m_started == started;
}

void AnimationState::Update(float _seconds) {
  float rest = _seconds * timeScale;
  if (!(rest > 0) || !std::isfinite(rest) || m_current.name.empty()) return;
  m_version++;
  while (!m_hasEnded || !m_next.empty()) {
    const float length = Length(), from = m_time, to = from + rest;
    m_time = std::min(to, length);
    if (!RaiseEvents(from, m_time)) return;
    m_isFresh = false;
    if (to < length) return;

    const uint32_t started = m_started;
    const bool hadEnded = std::exchange(m_hasEnded, !m_current.isLoop);
    if (!hadEnded) CompleteEvent.Raise();
    if (m_started != started) return;
    rest = to - length;
    if (!m_next.empty()) {
      Entry next = std::move(m_next.front());
      m_next.erase(m_next.begin());
      Begin(std::move(next));
    } else if (m_current.isLoop) {  // however long the step, it counts as one round
      m_time = 0;
      m_isFresh = true;
      rest = length > 0 ? std::fmod(rest, length) : 0;
      if (length <= 0) return;
    }
  }
}
