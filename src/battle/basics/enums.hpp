#pragma once
#include "balance/enums.hpp"

// The words of battles. Those in tables, timelines and recorded battles are named and numbered exactly so.
namespace Battle {
ENUM(TeamForce, (None, 0) (Force1) (Force2) (Force3) (Force4) (Length));  // Force1 is the player's side, Force2 that of monsters
ENUM(BattleState, (None, 0) (Initialized) (StandBy) (Playing) (PlayerDeath));
ENUM(BattleObjectType, (None, 0) (Unit) (Projectile) (GroundEffect));
ENUM(DirectionType, (NONE, 0) (LEFT) (RIGHT));
ENUM(UnitState, (None, 0) (Idle) (Idle_AfterHit) (Move) (Death) (Death_Boss) (Skill) (Hit) (Stun) (Groggy_In) (Groggy_Out));
ENUM(ShaderType, (Original, 0) (Dissolve) (Yellow) (Chill) (SineGlow) (SkeletonTint) (HitEffect) (Length));

// What an object is at the moment. Bits: an object can be several things at once.
ENUM(BattleObjectFlag, (None, 0) (Death, 1) (Invincible, 2) (Invisible, 4) (ImmuneCC, 1024) (Tenacity, 2048) (Chill, 4096));

ENUM(SkillSlot, (NONE, 0) (SLOT1) (SLOT2) (SLOT3) (SLOT4) (SLOT5) (SLOT6) (SLOT7) (SLOT8));  // 5 to 7: the companions
ENUM(SkillInputState, (PRESS_DOWN, 0) (PRESS_UP) (DRAG));
ENUM(OwnerType, (None, 0) (Self) (Caster) (Hit) (Target));
ENUM(DamageType, (Attack, 0) (Heal));
ENUM(CollisionMode, (None, 0) (FindTarget) (Hit));
ENUM(ProjectilePositionType, (SentencePosition, 0) (FirePoint));
ENUM(UpdateType, (OnStart, 0) (OnStart_WorldSpeed) (OnLast) (OnLast_WorldSpeed));

ENUM(DamageMarkerFontType, (Damage, 0) (Critical) (Heal) (Gray) (White) (Damage_Purple) (Critical_Pink));
}

using Battle::BattleObjectFlag;
using Battle::BattleObjectType;
using Battle::BattleState;
using Battle::CollisionMode;
using Battle::DamageMarkerFontType;
using Battle::DamageType;
using Battle::DirectionType;
using Battle::OwnerType;
using Battle::ProjectilePositionType;
using Battle::ShaderType;
using Battle::SkillInputState;
using Battle::SkillSlot;
using Battle::TeamForce;
using Battle::UnitState;
using Battle::UpdateType;
