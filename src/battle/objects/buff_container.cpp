/*
 * Keeps the buffs of one row on one object and decides which of them work. m_buffs owns them all,
 * while m_inUse and m_waiting point into it, so RemoveBuff clears a buff from all three before its
 * effect ends. A place that falls free goes to the highest level that waits.
 */
#include "battle/objects/buff_container.hpp"

#include "battle/objects/battle_base.hpp"
#include "battle/objects/buff_detail_base.hpp"

namespace {
int32_t Level(const BuffBase* _buff) { return _buff->Skill.skillLevel; }
}

void BuffContainer::AddBuff(BattleObjectBase* _caster, float _duration, const SkillInfo& _skill) {
  if (Row.OverlapCount <= 0 || m_buffs.size() >= static_cast<size_t>(Row.CountLimit)) return;
  if (m_buffs.empty() || !Caster) Caster = _caster;
  BuffBase& buff = *m_buffs.emplace_back(std::make_unique<BuffBase>(*this, _caster, _duration, _skill));
  if (m_inUse.size() < static_cast<size_t>(Row.OverlapCount)) return Use(buff);

  BuffBase* lowest = LowestInUse();
  // An equal level waits too: with one place held by level 3, another 3 waits, and a 4 takes the
  // place.
  if (Level(&buff) <= Level(lowest)) return m_waiting.push_back(&buff);
  std::erase(m_inUse, lowest);
  m_waiting.push_back(lowest);
  lowest->PauseBuff();
  Use(buff);
}

void BuffContainer::Use(BuffBase& _buff) {
  if (!std::ranges::count(m_buffs, &_buff, &std::unique_ptr<BuffBase>::get)) return;  // what it took the place of took it along
  m_inUse.push_back(&_buff);
  _buff.StartBuff();
}

BuffBase* BuffContainer::LowestInUse() const { return *std::ranges::min_element(m_inUse, {}, Level); }  // the first of equals

void BuffContainer::RemoveBuff(BuffBase& _buff) {
  const auto place = std::ranges::find(m_buffs, &_buff, &std::unique_ptr<BuffBase>::get);
  if (place == m_buffs.end()) return;
  // Held here so that it outlives its own Dispose, which may call back into this container.
  std::unique_ptr<BuffBase> buff = std::move(*place);
  m_buffs.erase(place);
  std::erase(m_inUse, &_buff);
  std::erase(m_waiting, &_buff);
  buff->Dispose();
  Owner.GetBattle().Bury(std::move(buff));

  if (m_waiting.empty() || m_inUse.size() >= static_cast<size_t>(Row.OverlapCount)) return;
  BuffBase* next = *std::ranges::max_element(m_waiting, {}, Level);
  std::erase(m_waiting, next);
  Use(*next);
}

void BuffContainer::RemoveAll() {
  // Emptied first, so that no removal below brings a waiting buff into use.
  m_waiting.clear();
  while (!m_buffs.empty()) RemoveBuff(*m_buffs.back());
}

void BuffContainer::Update() {
  constexpr float deltaTime = ConstantsBattle::DeltaTime;
  // Backwards, with the bound checked again, since one removal can take others along.
  for (size_t i = m_buffs.size(); i-- > 0;)
    if (i < m_buffs.size() && !m_buffs[i]->UpdateCooltime()) RemoveBuff(*m_buffs[i]);
  for (size_t i = m_inUse.size(); i-- > 0;)
    if (i < m_inUse.size()) m_inUse[i]->UpdateBuff();

  m_dotTime += deltaTime;
  if (DotClockTime >= m_dotTime) return;
  // The rest carries over: at a clock of 0.5, a sum of 0.52 beats once and leaves 0.02.
  m_dotTime -= DotClockTime;
  OnDotUpdate.Raise();
}

std::pair<float, float> BuffContainer::GetMinMaxDuration() const {
  std::pair<float, float> range{9999, 0};
  for (const auto& buff : m_buffs) {
    const float left = buff->Duration == BuffManager::Forever ? 9999 : buff->Duration;
    range = {std::min(range.first, left), std::max(range.second, left)};
  }
  return range;
}
