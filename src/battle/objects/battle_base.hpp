#pragma once
#include "base/battle_random.hpp"
#include "base/event.hpp"
#include "battle/basics/battle_clock.hpp"
#include "battle/basics/battle_loadout.hpp"
#include "battle/basics/battle_part.hpp"
#include "battle/basics/battle_statistics.hpp"
#include "battle/basics/constants_battle.hpp"

#include <set>

class BattleField;
class BattleLog;
class BattleTargets;
class UnitBase;

// A battle as all those know it who fight in it. BattleManager sets it up and lets it run.
class BattleBase {
 public:
  BattleBase(BattleField& _field, BattleTargets& _targets) : field(_field), targets(_targets) {}

  // Topics.
  ConstantsBattle constants;
  BattleRandom random{0};
  BattleField& field;      // who and what is there
  BattleTargets& targets;  // whom an area reaches
  BattleLoadout loadout;
  BattleStatistics statistics;
  BattleLog* log = nullptr;  // of somebody who wants one
  BattleClock clock;

  // Flow.
  BattleState CurrentBattleState = BattleState::None;
  ContentsType CurrentContentsType = ContentsType::Stage;
  int32_t CurrentNumber = 0;  // the row of the mode's table
  bool IsStageMode() const { return CurrentContentsType == ContentsType::Stage; }
  uint32_t FrameCount = 0;
  double CurrentPlayTime = 0;  // seconds
  void OnPlayerUnitDeath(UnitBase& _unit);
  Event<TeamForce> OnChangeFieldAllyUnit;                        // heroes and companions come or go
  Event<UnitBase*> PlayerUnitDeathEvent, MonsterUnitDeathEvent;  // they are about to leave
  Event<UnitBase*> MonsterHPChangeEvent;
  Event<const BigInteger&, float> PlayerHPChangeEvent;  // and how full that is

  // What the player does.
  std::optional<Vector2> MoveInputDirection;  // where he steers his hero; none while nobody steers
  bool IsEnableInput() const { return m_isInputEnabled && !IsFastPVP && CurrentBattleState == BattleState::Playing; }
  bool IsAutoSkill = false;  // skills are used by themselves
  bool IsAutoStyleChange = true;
  float GameSpeed = 1;
  void SetGameSpeed(float _speed) { m_reservedSpeed = _speed; }  // from the next frame on
  void SetAiming(bool _isAiming);                                // slower, as long as the battle goes on

  // Nobody looks: the game sleeps, or a duel is over in a moment.
  bool IsSleepMode = false;
  bool IsFastPVP = false;
  bool IsOptimizedMode() const { return IsSleepMode || IsFastPVP; }
  bool IsInvincibleMode = false;
  void NameFault(const std::string& _fault);  // in the tables; the log has each one once

  int32_t GetNewUniqueID() { return ++m_lastUniqueID; }
  void Bury(std::unique_ptr<BattlePart> _part);  // frees it when the frame is over

 protected:
  float m_reservedSpeed = 1;
  bool m_isInputEnabled = false;
  bool m_hasExited = false;  // the battle is over, though its state stays
  int32_t m_lastUniqueID = 0;
  std::vector<std::unique_ptr<BattlePart>> m_grave;

 private:
  std::set<std::string> m_faults;
};
