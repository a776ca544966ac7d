#pragma once
#include "base/battle_random.hpp"
#include "battle/basics/battle_clock.hpp"
#include "battle/basics/battle_loadout.hpp"
#include "battle/basics/battle_statistics.hpp"
#include "battle/battle_input_controller.hpp"
#include "battle/battle_replay.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/objects/battle_log.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/spawn_manager.hpp"
#include "core/singleton_component.hpp"

#include <set>

// The battle: one at a time, for every mode. The mode sets it up, spawning fills it, and 60 frames in each second of battle time
// play it. Same seed, same loadout and same inputs give the same battle, at any speed and with or without a window. So
// whatever decides it happens within its frames or on its clock, and draws from its random numbers alone.
class BattleManager : public SingletonComponent<BattleManager> {
 public:
  BattleManager();
  ~BattleManager() override;

  // Set-up and tear-down. Asked for inside a frame, they happen right after it, in the same order.
  void SetRandomSeed(int32_t _seed) { m_seed = _seed; }  // of the next battle
  int32_t RandomSeed() const { return m_seed; }
  void SetBattle(ContentsType _type);
  void SetBattle(ContentsType _type, const Share::Define::SVerifyPlayer& _player);
  void SetBattleForPVP(const Share::Define::SVerifyPlayer& _player, const Share::Define::SVerifyPlayer& _opponent, bool _isFast);
  void RenewPlayer(const Share::Define::SVerifyPlayer& _player);    // who has grown, or changed his companions, in the idle battle
  void SetReplay(const Share::Define::SVerifyReplayData& _record);  // the battle that is set up obeys this instead of the player
  void CleanBattle();
  void RunAfterFrame(Action<> _work);  // at once, if no frame runs

  // Topics.
  ConstantsBattle constants;
  BattleRandom random{0};
  BattleField field{*this};
  BattleTargets targets{*this};
  BattleLoadout loadout;
  BattleStatistics statistics;
  BattleLog* log = nullptr;  // of somebody who wants one
  BattleRecord record{*this};
  BattleClock clock;
  BattleInputController input{*this};
  SpawnManager spawn{*this};

  // Flow.
  BattleState CurrentBattleState = BattleState::None;
  ContentsType CurrentContentsType = ContentsType::Stage;
  int32_t CurrentNumber = 0;  // the row of the mode's table
  bool IsStageMode() const { return CurrentContentsType == ContentsType::Stage; }
  void OnBattleStandBy();            // the hero has come
  void OnBattleExit(bool _isClear);  // time stands still, and the record is complete
  void OnPlayerUnitDeath(UnitBase& _unit);
  Event<> OnSetBattle, OnStandByBattle, OnStartBattle;
  Event<TeamForce> OnChangeFieldAllyUnit;  // heroes and companions come or go
  Event<StyleType> OnChangeSkillStyle;
  Event<int32_t> OnChangeSkillPreset;
  Event<UnitBase*> PlayerUnitDeathEvent, MonsterUnitDeathEvent;  // they are about to leave
  Event<UnitBase*> MonsterHPChangeEvent;
  Event<const BigInteger&, float> PlayerHPChangeEvent;  // and how full that is

  // The frame.
  uint32_t FrameCount = 0;
  double CurrentPlayTime = 0;  // seconds
  void UpdateBattle();
  uint64_t Hash() const;  // of all that has decided this battle up to now

  // What the player changes. It counts from the next frame on, so that it can be recorded.
  float GameSpeed = 1;
  void SetGameSpeed(float _speed) { m_reservedSpeed = _speed; }
  void SetAiming(bool _isAiming);  // slower, as long as the battle goes on
  bool IsAutoSkill = false;        // skills are used by themselves
  void SetAutoSkill(bool _isOn);
  bool IsAutoStyleChange = true;
  void SetAutoStyleChange(bool _isOn);
  void ChangeStyle(StyleType _style);
  void ChangeStyle();  // to the other one
  void ChangeStyleImmediately(StyleType _style, bool _setCooltime);
  float StyleChangeCooltime = 0;
  int32_t CurrentSkillPreset = 0;
  void ChangeSkillPreset(int32_t _preset);
  float SkillPresetChangeCooltime = 0;

  // Nobody looks: the game sleeps, or a duel is over in a moment.
  bool IsSleepMode = false;
  bool IsFastPVP = false;
  bool IsOptimizedMode() const { return IsSleepMode || IsFastPVP; }
  bool IsEnableInput() const { return m_isInputEnabled && !IsFastPVP && CurrentBattleState == BattleState::Playing; }
  void NameFault(const std::string& _fault);  // in the tables; the log has each one once
  bool IsInvincibleMode = false;              // for developers
  void SetInvincibleMode(bool _isOn);

 private:
  // Preferences of the idle battle.
  static constexpr const char *StageAutoSkill = "StageAutoSkill_", *StageAutoStyle = "StageAutoStyle_", *StageStyle = "StageStyle_";

  void ApplyStartSetting();
  void OnBattleStart();
  void EndCountdown();
  void RunFrame();
  void CheckAutoStyleChange();
  void CheckReserveEvent();
  void ApplySkillPreset(int32_t _preset);
  void OnSpeedChanged();

  int32_t m_seed = 0;
  bool m_hasConstants = false;
  bool m_isCleaned = true;
  bool m_hasExited = false;  // the battle is over, though its state stays
  bool m_isInFrame = false;
  bool m_isInputEnabled = false;
  std::vector<Action<>> m_afterFrame;
  std::set<std::string> m_faults;
  std::optional<BattleReplay> m_replay;

  float m_reservedSpeed = 1;
  StyleType m_reservedStyle = StyleType::None;
  bool m_reservedAutoSkill = false;
  int32_t m_reservedPreset = -1;

  FIELDS(BattleManager, SingletonComponent<BattleManager>);
};
