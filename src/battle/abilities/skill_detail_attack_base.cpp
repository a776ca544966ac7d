/*
 * Carries out a blow on an area, on a single target or on the owner. Starting the detail settles
 * the place and the owner's facing, lays the collider there, gathers those hit in m_hits and deals
 * with them one by one. Buffs meant for those hit follow at the end, from the same list. A
 * projectile can limit how often the same unit is hit through a counter shared with the target
 * search.
 */
#include "battle/abilities/skill_detail_attack_base.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/skills.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/objects/battle_view.hpp"

using namespace UtilsBattle;

void SkillDetail_AttackBase::InitializeChild(const Params& _params) {
  m_statOwner = ParseEnum(_params, 0, OwnerType::Target);
  m_stat = ParseEnum(_params, 1, StatusType::None);
  // This range decides who is hit; m_rangeTargetInfo of the base only finds the target. Place and
  // rotation are set anew for each blow.
  m_attackRange = {.collider = GetColliderWithTableAreaType(), .targetType1 = m_row->TargetType1, .targetType2 = m_row->TargetType2};
}

void SkillDetail_AttackBase::SetMaxCollisionCount(int32_t _count) {
  m_attackRange.maxCollisionCount = m_rangeTargetInfo.maxCollisionCount = _count;
  // Both ranges share one counter, so a hit noted in CollisionEffect also counts when the next
  // target is sought. Each call starts a new count.
  m_attackRange.hits = m_rangeTargetInfo.hits = std::make_shared<HitCounts>();
}

// The order matters: the sentence's place may be the target's, and the turn looks towards that
// place when there is no target.
void SkillDetail_AttackBase::StartSkillDetailChild() {
  SetTargetPosition();
  SetSentencePosition();
  SetOwnerTurn();
  CollisionProcess();
  GiveBuffsToHits();
}

// BuffEffect of the base finds no receiver for OwnerType::Hit, so those buffs are given out here,
// once the blow has filled m_hits.
void SkillDetail_AttackBase::GiveBuffsToHits() {
  for (size_t i = m_buffs.size(); i-- > 0;) {
    if (m_buffs[i].targetType != OwnerType::Hit) continue;
    for (BattleObjectBase* hit : m_hits) hit->Buffs.AddBuff(m_owner, m_buffs[i].buffID, m_buffs[i].duration, Info());
  }
}

void SkillDetail_AttackBase::CollisionProcess() {
  m_attackRange.collider.SetPosition(GetSentencePosition());
  SetColliderRotation();
  SetCollisionHitList();
  m_owner->SetLatestHitList(m_hits);
  GoCollisionEffect();
}

// A detail placed at Last takes over the rotation its owner used before and ignores AreaRotation,
// so a follow-up lies the same way. With None the collider keeps its rotation, and the stored one
// isn't renewed either.
void SkillDetail_AttackBase::SetColliderRotation() {
  if (m_row->SentencePosition != SentencePosition::Last) {
    if (m_row->AreaRotation == AreaRotationType::None) return;
    const Vector2 goal = m_row->AreaRotation == AreaRotationType::Input ? InputPosition() : m_targetPosition;
    m_owner->latestColliderRotation = GetAngle(GetNormalizedDirection(GetSentencePosition(), goal));
  }
  m_attackRange.collider.SetRotation(m_owner->latestColliderRotation);
}

void SkillDetail_AttackBase::SetCollisionHitList() {
  m_hits.clear();
  // Self and a single target skip the area search, and with it the filter and the hit limit.
  if (m_row->TargetType1 == TargetType1::Self) return m_hits.push_back(m_owner);
  if (m_row->AreaType == AreaType::Target) {
    if (CheckTargetEnable(m_target.Get(), m_owner->TeamForce)) m_hits.push_back(m_target.Get());
    return;
  }
  m_hits = GetBattle().targets.GetCollisionObjectList(*m_owner, m_attackRange, CollisionMode::Hit);
  if (m_hits.empty()) return;
  // Self needs somebody in the area first; then the owner takes the place of all who were found.
  if (m_row->SentenceFilter == SentenceFilter::Self) m_hits = {m_owner};
  std::erase_if(m_hits, [this](const BattleObjectBase* _hit) {
    const bool isOwn = m_owner->IsSameTeam(*_hit);
    switch (m_row->SentenceFilter) {
      // Ally leaves the owner out, AllyAll keeps him in.
      case SentenceFilter::Ally: return !isOwn || _hit == m_owner;
      case SentenceFilter::AllyAll: return !isOwn;
      case SentenceFilter::Enemy: return isOwn;
      default: return false;
    }
  });
  // The limit comes after the filter, so those who don't count take up no place. Of 5 hits with a
  // limit of 3, the nearest 3 to the collider's centre stay, and equal distances keep their order.
  // A limit of 0 or less leaves nobody.
  const size_t limit = static_cast<size_t>(std::max(m_row->HitLimit, 0));
  if (m_hits.size() <= limit) return;
  const Vector2 center = m_attackRange.collider.Position();
  std::ranges::stable_sort(m_hits, {}, [center](const BattleObjectBase* _hit) { return GetDistance(center, _hit->CenterPosition()); });
  m_hits.resize(limit);
}

void SkillDetail_AttackBase::GoCollisionEffect() {
  const BattleObjects hits = m_hits;  // a blow may bring on the next one
  // Somebody further down the list may have died through an earlier blow, so each is asked just
  // before his turn.
  for (BattleObjectBase* hit : hits)
    if (!hit->IsDeathOrRemoved()) CollisionEffect(*hit);
}

void SkillDetail_AttackBase::CollisionEffect(BattleObjectBase& _hit) {
  if (m_attackRange.hits) m_attackRange.hits->Add(_hit.UniqueID);
  if (m_row->KnockBackValue > 0) {
    // Pushes away from the collider's centre, at a speed of distance over time: 3 units in 0.5
    // seconds give 6.
    const Vector2 center = _hit.CenterPosition(), way = GetNormalizedDirection(m_attackRange.collider.Position(), center);
    _hit.SetKnockBack(center + way * m_row->KnockBackValue, m_row->KnockBackValue / m_row->KnockBackTime, m_owner);
  }
  if (m_row->Hit_Time > 0) _hit.SetHitAnimation(m_row->Hit_Time);
  if (m_row->Damaged_HitStop > 0 && !_hit.UseHitAnimation()) _hit.SetHitStop(m_row->Damaged_HitStop, false);
  if (m_row->Attack_HitStop > 0) m_owner->SetHitStop(m_row->Attack_HitStop, true);

  BattleView::Get().PlaySound(m_row->HitSound);
  if (const auto effects = TableManager::Skill::FindHitEffectWithID(m_row->HitEffect)) {
    // The index comes from the list of percentages, a different one from the list of names, so it
    // is checked against the names' length.
    const int32_t effect = TableManager::Sound::GetPercentListIndex(effects->PercentList);
    if (effect >= 0 && static_cast<size_t>(effect) < effects->EffectNameList.size())
      BattleView::Get().SetHitEffect(effects->EffectNameList[static_cast<size_t>(effect)], *m_owner, _hit);
  }

  // For a projectile this is the caster, who may be gone by now; then there is no groggy value,
  // but the damage still lands. A GroggyDamage of 10 with a BreakDownDamage of 0.5 adds 15.
  BattleObjectBase* caster = m_owner->Owner();
  if (caster) _hit.AddGroggy(static_cast<float>(m_row->GroggyDamage * (1 + caster->TotalStat().BreakDownDamage)));
  _hit.ReceiveDamage({.owner = m_owner,
                      .target = m_target,
                      .ownerType = m_statOwner,
                      .statType = m_stat,
                      .damageType = GetDamageType(),
                      .skillType = Info().skillType,
                      .elementType = m_row->Element,
                      .statMult = m_effectPower,
                      .skillID = Info().skillID});
}
