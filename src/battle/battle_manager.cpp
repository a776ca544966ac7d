#include "battle/battle_manager.hpp"

#include "base/json.hpp"
#include "core/prefs_manager.hpp"
#include "core/time_manager.hpp"
#include "net/protocol/mode_states.hpp"

using namespace Share::Define;

namespace {
List<SSeasonBuff> ReadSeasonBuffs(const std::string& _json) {
  if (_json.empty()) return {};
  try {
    return FromJson<List<SSeasonBuff>>(_json);
  } catch (const BadInput& error) {
    LogError(std::string("season buffs: ") + error.what());
    return {};
  }
}
}

// Set-up and tear-down.
BattleManager::BattleManager() : BattleBase(m_field, m_targets) {}
BattleManager::~BattleManager() = default;

void BattleManager::RunAfterFrame(Action<> _work) {
  if (m_isInFrame) m_afterFrame.push_back(std::move(_work));
  else _work();
}

void BattleManager::SetBattle(ContentsType _type) {
  if (m_isInFrame) return RunAfterFrame(Action<>(this, [this, _type] { SetBattle(_type); }));
  if (!m_isCleaned) CleanBattle();
  m_isCleaned = false;
  if (!std::exchange(m_hasConstants, true)) constants.InitSettings();
  constants.SetFieldSize(_type);

  CurrentContentsType = _type;
  random = BattleRandom(m_seed);
  FrameCount = 0;
  CurrentPlayTime = 0;
  statistics.Reset(!IsStageMode());
  input.Reset();
  m_isInputEnabled = true;
  m_hasExited = false;
  m_reservedStyle = StyleType::None;
  m_reservedPreset = -1;
  m_reservedSpeed = 1;
  StyleChangeCooltime = constants.StyleChangeCooltime;
  ApplyStartSetting();

  TimeManager& time = TimeManager::Instance();
  time.AddUpdate(TimeUpdateType::Battle, TimeKey::Battle, 60, Action<float>(this, [this](float) { UpdateBattle(); }));
  time.SpeedChangedEvent(TimeUpdateType::Battle).Add(this, &BattleManager::OnSpeedChanged);
  time.SetTimeSpeed(TimeUpdateType::Battle, 1);
  time.SetTimeSpeed(TimeUpdateType::Input_Battle, 1);

  CurrentBattleState = BattleState::Initialized;
  OnSetBattle.Raise();
}

// The idle battle goes on as the player left it; everywhere else the loadout says how to begin.
void BattleManager::ApplyStartSetting() {
  const BattleLoadout::StartSetting& start = loadout.GetStartSetting(TeamForce::Force1);
  if (IsStageMode()) {
    ChangeSkillPreset(start.presetIndex);
    SetAutoSkill(PrefsManager::GetInt(StageAutoSkill, 1, true) == 1);
    SetAutoStyleChange(PrefsManager::GetInt(StageAutoStyle, 1, true) == 1);
    ChangeStyle(static_cast<StyleType>(PrefsManager::GetInt(StageStyle, static_cast<int32_t>(StyleType::OneHandMeele), true)));
    return;
  }
  ApplySkillPreset(start.presetIndex);
  SetAutoSkill(start.isAutoSkill || IsFastPVP);
  SetAutoStyleChange(start.isAutoStyleChange || IsFastPVP);
}

void BattleManager::SetBattle(ContentsType _type, const SVerifyPlayer& _player) {
  if (m_isInFrame) return RunAfterFrame(Action<>(this, [this, _type, _player] { SetBattle(_type, _player); }));
  loadout.Load({&_player});
  SetBattle(_type);
  if (_type != ContentsType::SeasonDungeon) return;
  for (const SSeasonBuff& buff : ReadSeasonBuffs(_player.contentData))
    field.AddSpawnPassiveForUnitSpawn(UnitType::Player, buff.tableid, buff.level);
}

void BattleManager::SetBattleForPVP(const SVerifyPlayer& _player, const SVerifyPlayer& _opponent, bool _isFast) {
  if (m_isInFrame)
    return RunAfterFrame(Action<>(this, [this, _player, _opponent, _isFast] { SetBattleForPVP(_player, _opponent, _isFast); }));
  loadout.Load({&_player, &_opponent});
  if (!m_isCleaned) CleanBattle();
  IsFastPVP = _isFast;
  SetBattle(ContentsType::PlayerVsPlayer);
  if (_isFast) clock.AddTimer(TimeKey::FastPvp, 0.1f, Action<>(this, [this] { SetGameSpeed(ConstantsBattle::PVP_GAMESPEED_MULT); }));
}

void BattleManager::RenewPlayer(const SVerifyPlayer& _player) {
  if (m_isInFrame) return RunAfterFrame(Action<>(this, [this, _player] { RenewPlayer(_player); }));
  loadout.Load({&_player});
  spawn.RenewPlayer();
}

void BattleManager::SetReplay(const SVerifyReplayData& _record) {
  m_replay.emplace(*this, _record);
  IsAutoStyleChange = false;
  m_reservedAutoSkill = IsAutoSkill = _record.init_AutoSkill;
}

void BattleManager::CleanBattle() {
  if (m_isInFrame) return RunAfterFrame(Action<>(this, &BattleManager::CleanBattle));
  CurrentBattleState = BattleState::None;
  TimeManager::Instance().RemoveUpdate(TimeKey::Battle);
  TimeManager::Instance().RemoveTimer(TimeKey::PvpTimer);
  spawn.Clear();
  clock.Clear();
  targets.Clear();
  field.RemoveAll();
  m_grave.clear();
  m_lastUniqueID = 0;
  m_replay.reset();
  IsFastPVP = false;
  m_isCleaned = true;
}

void BattleManager::SetInvincibleMode(bool _isOn) {
  IsInvincibleMode = _isOn;
  if (const auto hero = field.PlayerUnit()) hero->SetInvincible_Origin(_isOn);
}

// Flow.
void BattleManager::OnBattleStandBy() {
  CurrentBattleState = BattleState::StandBy;
  if (CurrentContentsType == ContentsType::PlayerVsPlayer && !IsFastPVP) {
    TimeManager& time = TimeManager::Instance();
    for (const TimeUpdateType type : {TimeUpdateType::Battle, TimeUpdateType::Input_Battle}) time.SetTimePause(type, true);
    m_isInputEnabled = false;
    time.AddTimer(TimeUpdateType::None, TimeKey::PvpTimer, ConstantsBattle::PVP_STANDBY_TIME, Action<>(this, &BattleManager::EndCountdown));
  } else {
    OnBattleStart();
  }
  OnStandByBattle.Raise();
}

void BattleManager::EndCountdown() {
  for (const TimeUpdateType type : {TimeUpdateType::Battle, TimeUpdateType::Input_Battle})
    TimeManager::Instance().SetTimePause(type, false);
  m_isInputEnabled = true;
  OnBattleStart();
}

void BattleManager::OnBattleStart() {
  CurrentBattleState = BattleState::Playing;
  record.InitVerifyDatas(m_seed);
  OnStartBattle.Raise();
}

void BattleManager::OnBattleExit(bool _isClear) {
  m_hasExited = true;
  m_reservedSpeed = 0;
  record.AddVerifyData_RandomValue();
  record.SetIsClear(_isClear);
}
