/*
 * Decides whether a buff may land on its owner, then passes it to the container of its row, which
 * is made when first needed. Containers stay when they run empty, so the references that buffs
 * hold to them remain good.
 */
#include "battle/objects/buff_manager.hpp"

#include "balance/index/skills.hpp"
#include "battle/objects/buff_container.hpp"

BuffManager::BuffManager(BattleObjectBase& _owner) : m_owner(_owner) {}
BuffManager::~BuffManager() = default;

bool BuffManager::IsRefused(DurationEffectType _type) const {
  const bool isCrowdControl = _type == DurationEffectType::CrowdControl || _type == DurationEffectType::HardCrowdControl;
  if (m_owner.Tenacity() || m_owner.Invincible()) return isCrowdControl || _type == DurationEffectType::DeBuff;
  return m_owner.ImmuneCC() && isCrowdControl;
}

void BuffManager::AddBuff(BattleObjectBase* _caster, int32_t _buffID, float _duration, const SkillInfo& _skill) {
  const auto row = TableManager::Skill::FindDurationEffectWithID(_buffID);
  if (!row || m_owner.IsRemoved()) return;
  // Comes before the refusal, so even a refused buff does its groggy damage.
  m_owner.AddGroggy(row->GroggyDamage);
  if (IsRefused(row->DurationEffectType)) return;

  float duration = _duration;
  if (row->DurationEffectType == DurationEffectType::CrowdControl && duration > 0) {
    // A resist of 0.25 turns 4 seconds into 3. At 1 or more the buff is dropped, since a duration
    // of 0 would mean Forever.
    duration *= 1 - m_owner.TotalStat().CCResist;
    if (duration <= 0) return;
  }
  auto container = std::ranges::find_if(m_containers, [&](const auto& _container) { return _container->Row.ID == _buffID; });
  if (container == m_containers.end()) container = m_containers.insert(container, std::make_unique<BuffContainer>(m_owner, *row));
  (*container)->AddBuff(_caster, duration, _skill);
}

void BuffManager::Update() {
  // By index, as a buff's beat may add another container while this loop runs.
  for (size_t i = 0; i < m_containers.size(); i++) m_containers[i]->Update();
}

void BuffManager::RemoveBuffForce(DurationEffectType _type) {
  for (size_t i = m_containers.size(); i-- > 0;)
    if (m_containers[i]->Row.DurationEffectType == _type) m_containers[i]->RemoveAll();
}

void BuffManager::RemoveAll() {
  for (size_t i = m_containers.size(); i-- > 0;) m_containers[i]->RemoveAll();
}
