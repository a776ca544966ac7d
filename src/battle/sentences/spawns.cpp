#include "battle/abilities/ground_effect_base.hpp"
#include "battle/abilities/projectile_base.hpp"
#include "battle/abilities/skill_detail_base.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"

using namespace UtilsBattle;

// Details that bring something into the battle.
namespace {
class SkillDetail_Spawn_GroundEffect : public SkillDetailBase {
  void InitializeChild(const Params& _params) override { m_id = ParseInt(_params, 0); }
  void StartSkillDetailChild() override {
    SetSentencePosition();
    SetOwnerTurn();
    BattleObjectBase* caster = m_owner->Owner();
    GroundEffectBase* effect = caster ? GroundEffectBase::SpawnGroundEffect(*caster, m_id, Info()) : nullptr;
    if (!effect) return;
    effect->SetPosition(GetSentencePosition());
    effect->StartAllStartSkillDetails();
  }
  int32_t m_id = 0;
};
SKILL_DETAIL(SkillDetail_Spawn_GroundEffect);

class SkillDetail_Spawn_Projectile : public SkillDetailBase {
 protected:
  void InitializeChild(const Params& _params) override {
    m_id = ParseInt(_params, 0);
    m_from = ParseEnum(_params, 1, ProjectilePositionType::SentencePosition);
  }
  void StartSkillDetailChild() override {
    if (!UseInputPosition() && !m_target) return;
    SetSentencePosition();
    SetOwnerTurn();
    SpawnProjectiles();
  }
  virtual void SpawnProjectiles() { SpawnProjectile(); }
  ProjectileBase* SpawnProjectile() {
    BattleObjectBase* caster = m_owner->Owner();
    ProjectileBase* projectile = caster ? ProjectileBase::SpawnProjectile(*caster, m_id, Info()) : nullptr;
    if (!projectile) return nullptr;
    const bool isFromWeapon = m_from == ProjectilePositionType::FirePoint && m_owner->Unit();
    const Vector2 goal = UseInputPosition() && !m_target ? InputPosition() : m_targetPosition;
    projectile->Start(isFromWeapon ? m_owner->FirePointPosition() : GetSentencePosition(), goal, m_target.Get());
    return projectile;
  }

 private:
  int32_t m_id = 0;
  ProjectilePositionType m_from = ProjectilePositionType::SentencePosition;
};
SKILL_DETAIL(SkillDetail_Spawn_Projectile);

ENUM(MultiShotType, (Normal, 0) (Random));
constexpr int32_t MostShots = 100;

class SkillDetail_Spawn_Projectile_MultiShot : public SkillDetail_Spawn_Projectile {  // a fan of them
  void InitializeChild(const Params& _params) override {
    SkillDetail_Spawn_Projectile::InitializeChild(_params);
    m_count = std::min(ParseInt(_params, 2, 1), MostShots);
    m_maxAngle = ParseFloat(_params, 3);
    m_type = ParseEnum(_params, 4, MultiShotType::Normal);
  }
  void SpawnProjectiles() override {
    const float step = m_maxAngle / static_cast<float>(m_count) * 2;
    for (int32_t i = 0; i < m_count; i++) {
      ProjectileBase* projectile = SpawnProjectile();
      if (!projectile || m_count == 1) continue;
      const float place =
          m_type == MultiShotType::Normal ? static_cast<float>(i) : GetBattle().random.GetRandom(0.f, static_cast<float>(m_count - 1));
      projectile->AddRotate(place * step - m_maxAngle);
    }
  }
  int32_t m_count = 1;
  float m_maxAngle = 0;
  MultiShotType m_type = MultiShotType::Normal;
};
SKILL_DETAIL(SkillDetail_Spawn_Projectile_MultiShot);

// A warning of where a blow is about to land.
class SkillDetail_Spawn_PreviewArea : public SkillDetailBase {
  void InitializeChild(const Params& _params) override {
    if (_params.size() < 4) return;
    m_preview = {.Owner = m_owner,
                 .Shape = m_row->AreaType,
                 .Size = {m_row->AreaSizeX, m_row->AreaSizeY},
                 .Color = _params[1],
                 .TimeIn = ParseFloat(_params, 2),
                 .TimeIdle = ParseFloat(_params, 3)};
  }
  void StartSkillDetailChild() override {
    SetSentencePosition();
    m_preview.Position = GetSentencePosition();
    if (m_preview.Owner) GetBattle().field.SpawnSkillDetailPreview(m_preview);
  }
  SkillDetailPreview m_preview;
};
SKILL_DETAIL(SkillDetail_Spawn_PreviewArea);
}
