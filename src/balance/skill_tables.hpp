#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Skills, what they do step by step, and what flies, lies on the ground, stays on a unit or sounds while they do.
// Texts with "||" in them are taken apart by whoever acts on them.
namespace TableData {
RECORD(TableData_Durationeffect, Record,
  (int32_t, ID) (::DurationEffectType, DurationEffectType) (int32_t, OverlapCount) (int32_t, CountLimit) (std::string, Icon)
  (std::string, VisualEffect) (std::string, Sentence1) (std::string, Sentence1_Parameter) (float, EffectPower) (float, GroggyDamage)
  (bool, RemoveEnable));
RECORD(TableData_Groundeffectbase, Record,
  (int32_t, ID) (float, Duration) (float, StartDelay) (float, TickEndDuration) (float, TickInterval) (int32_t, StartSound)
  (std::string, Effect) (Numbered<3>, StartSkillDetailN) (Numbered<5>, TickSkillDetailN));
RECORD(TableData_Hiteffectlist, Record,
  (int32_t, ID) (std::string, Decs) (List<std::string>, EffectNameList) (List<int32_t>, PercentList));
RECORD(TableData_Projectile, Record,
  (int32_t, ID) (std::string, Type) (std::string, Parameters) (std::string, VisualEffectName) (int32_t, SkillDetail)
  (int32_t, DestroySkillDetail) (AreaType, Shape) (Vector2, Size) (float, Duration) (float, MoveSpeed) (float, MaxMoveSpeed)
  (float, MoveSpeedChange) (float, MaxDistance) (float, CollisionSpeedChange) (float, RotationSpeed) (float, RotationSpeedChange)
  (float, RotationStartTime) (float, RotationEndTime) (Vector2, SpawnOffsetMin) (Vector2, SpawnOffsetMax) (bool, OffsetRotation)
  (float, SpawnRotationMin) (float, SpawnRotationMax) (float, CollisionDelay) (int32_t, CollisionCount) (float, PenetrationRate)
  (int32_t, MaxHitCount) (bool, FollowTarget) (bool, DeleteOnTarget) (bool, SyncTargetOffset) (std::string, DestroyEffect));
RECORD(TableData_Skillbase, Record,
  (int32_t, ID) (std::string, Name) (std::string, Description) (List<int32_t>, DropPool) (GeneralGradeType, Grade) (std::string, Icon)
  (float, Casting) (int32_t, TimeLine) (::ControlType, ControlType) (::ControlVisual, ControlVisual) (float, ControlVisualSizeX)
  (float, ControlVisualSizeY) (float, Angle) (float, CoolTime) (float, SpawnCoolTime) (::SkillType, SkillType) (std::string, Condition)
  (std::string, ConditionParameter) (std::string, VisualEffect) (CurrencyType, CostRequireType) (int32_t, MaxCost)
  (int32_t, AwakenMaxLevel) (CurrencyType, DisassembleGainType) (int32_t, DisassembleGainCount) (Numbered<8>, SkillDetailN));
RECORD(TableData_Skilldetail, Record,
  (int32_t, ID) (std::string, Sentence) (std::string, Parameter) (int32_t, EffectCount) (float, EffectPower) (ElementType, Element)
  (std::string, DurationEffect) (::SentencePosition, SentencePosition) (std::string, SentencePositoinOffset)
  (::SentenceFilter, SentenceFilter) (::TargetType1, TargetType1) (::TargetType2, TargetType2) (bool, IgnoreInput)
  (::AreaType, AreaType) (float, AreaSizeX) (float, AreaSizeY) (float, Angle) (AreaRotationType, AreaRotation) (int32_t, HitLimit)
  (float, RangeSizeX) (float, RangeSizeY) (bool, TurnEnable) (::TurnType, TurnType) (float, GroggyDamage) (float, KnockBackValue)
  (float, KnockBackTime) (float, Attack_HitStop) (float, Damaged_HitStop) (float, Hit_Time) (int32_t, StartSound) (int32_t, HitSound)
  (int32_t, HitEffect));
RECORD(TableData_Soundeffectlist, Record, (int32_t, ID) (List<std::string>, SoundNameList) (List<int32_t>, PercentList));
RECORD(TableData_Skillawaken, Record,
  (int32_t, AwakenLevel) (int32_t, MaxLevel) (int32_t, SkillAwakenNeedGoods) (float, SkillHoldStatusAddPercent));
RECORD(TableData_Skillholdstatus, Record,
  (int32_t, ID) (int32_t, Attack) (int32_t, MaxHealthPoint) (double, AttackPercent) (double, MaxHealthPointPercent)
  (double, CriticalMultiplier) (double, ActiveSkillDamage));

// Files and their rows.
TABLE(DurationEffect, TableData_Durationeffect);
TABLE(GroundEffectBase, TableData_Groundeffectbase);
TABLE(HitEffectList, TableData_Hiteffectlist);
TABLE(Projectile, TableData_Projectile);
TABLE(SkillBase, TableData_Skillbase);
TABLE(SkillDetail, TableData_Skilldetail);
TABLE(SoundEffectList, TableData_Soundeffectlist);
TABLE(SkillAwaken, TableData_Skillawaken);
TABLE(SkillGrowSetting, TableData_KeySetting);
TABLE(SkillHoldStatus, TableData_Skillholdstatus);
}

using TableData::TableData_Durationeffect;
using TableData::TableData_Groundeffectbase;
using TableData::TableData_Hiteffectlist;
using TableData::TableData_Projectile;
using TableData::TableData_Skillawaken;
using TableData::TableData_Skillbase;
using TableData::TableData_Skilldetail;
using TableData::TableData_Skillholdstatus;
using TableData::TableData_Soundeffectlist;
