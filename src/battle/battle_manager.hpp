#pragma once
#include "battle/battle_input_controller.hpp"
#include "battle/battle_replay.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/objects/battle_log.hpp"
#include "battle/objects/battle_targets.hpp"
#include "battle/spawn_manager.hpp"
#include "core/singleton_component.hpp"

// The battle: one at a time, for every mode. The mode sets it up, spawning fills it, and 60 frames in each second of battle time
// play it. Same seed, same loadout and same inputs give the same battle, at any speed and with or without a window. So
// whatever decides it happens within its frames or on its clock, and draws from its random numbers alone.
class BattleManager : public SingletonComponent<BattleManager>, public BattleBase {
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

  // Topics, beside those that all who fight know.
  BattleRecord record{*this};
  BattleInputController input{*this, record};
  SpawnManager spawn{*this};

  // Flow.
  void OnBattleStandBy();            // the hero has come
  void OnBattleExit(bool _isClear);  // time stands still, and the record is complete
  Event<> OnSetBattle, OnStandByBattle, OnStartBattle;
  Event<StyleType> OnChangeSkillStyle;
  Event<int32_t> OnChangeSkillPreset;

  // The frame.
  void UpdateBattle();
  uint64_t Hash() const;  // of all that has decided this battle up to now

  // What the player changes. It counts from the next frame on, so that it can be recorded.
  void SetAutoSkill(bool _isOn);
  void SetAutoStyleChange(bool _isOn);
  void ChangeStyle(StyleType _style);
  void ChangeStyle();  // to the other one
  void ChangeStyleImmediately(StyleType _style, bool _setCooltime);
  float StyleChangeCooltime = 0;
  int32_t CurrentSkillPreset = 0;
  void ChangeSkillPreset(int32_t _preset);
  float SkillPresetChangeCooltime = 0;

  void SetInvincibleMode(bool _isOn);  // for developers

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

  BattleField m_field{*this};
  BattleTargets m_targets;
  int32_t m_seed = 0;
  bool m_hasConstants = false;
  bool m_isCleaned = true;
  bool m_isInFrame = false;
  std::vector<Action<>> m_afterFrame;
  std::optional<BattleReplay> m_replay;

  StyleType m_reservedStyle = StyleType::None;
  bool m_reservedAutoSkill = false;
  int32_t m_reservedPreset = -1;

  FIELDS(BattleManager, SingletonComponent<BattleManager>);
};
