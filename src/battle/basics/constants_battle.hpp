#pragma once
#include "balance/common_enums.hpp"
#include "base/vector2.hpp"

#include <string>

// The fixed numbers of battles, and those that the tables set.
struct ConstantsBattle {
  static constexpr float DeltaTime = 0.017f;                // seconds of a battle frame, at any game speed
  static constexpr int32_t CURRENT_CLIENT_VERSION = 10006;  // of the rules that decide a battle: part of every recorded one
  static constexpr int32_t PLAYER_UNIT_ID = 1;
  static constexpr int32_t COMPANION_SLOT_COUNT = 3;
  static constexpr int32_t SKILL_PRESET_INDEX_LAST = 4;
  static constexpr float SKILLINPUT_GAMESPEED = 0.2f;  // while a skill is aimed by hand
  static constexpr float PVP_GAMESPEED_MULT = 30;
  static constexpr float PVP_STANDBY_TIME = 3;
  static constexpr float CHILL_STATE_SPEED_DOWN_RATE = 0.25f;
  static constexpr float CHILL_MAX_OVERLAP_COUNT = 2;
  static constexpr float IDLE_TO_PATROL_SWITCH_TIME = 5;
  static constexpr int32_t GROGGY_BUFF_LEVEL = 200;
  static constexpr float SkillDragSensitivity = 2;  // battlefield units for each unit that the finger moves
  static constexpr float HIT_EFFECT_DELAY = 0.3f;   // before somebody has the same spark again
  static constexpr float DeathEffectDelay = 0.5f;
  static constexpr float BossDeathEffectDuration = 2;

  // Effects that belong to no skill.
  static constexpr const char* MonsterDeathEffect = "fx_death";
  static constexpr const char* EliteMonsterDeathEffect = "fx_death_boss";
  static constexpr const char* MonsterGroupSpawnEffect = "fx_spawn";
  static constexpr const char* GroggyEffect = "fx_groggy";

  // Seconds, from the tables. They hold until the game starts anew.
  float HitStopCooltime = 0.1f;
  float IdleAfterHitTime = 0.1f;
  float StyleChangeCooltime = 30;
  float PreSetSwapCoolTime = 5;
  float PreSetSwap_SkillPenalty = 10;
  float PreSetSwap_StyleSwapPenalty = 10;
  float ReduceDamageMultMax = 0;  // the most that all reductions of damage take away together
  void InitSettings();

  Vector2 FieldMaxSize;  // from the middle to the edge
  void SetFieldSize(ContentsType _type);

  static std::string VerifyVersion();  // what a recorded battle was played with
};
