#include "base/utils_battle.hpp"
#include "battle/battle_manager.hpp"
#include "battle/units/push_apart.hpp"
#include "core/prefs_manager.hpp"
#include "core/time_manager.hpp"

namespace {
class Fingerprint {  // FNV-1a
 public:
  void Add(std::string_view _bytes) {
    for (const char byte : _bytes) value = (value ^ static_cast<uint8_t>(byte)) * 0x100000001b3;
  }
  template <class T>
  void Add(T _value) {
    Add(std::string_view(reinterpret_cast<const char*>(&_value), sizeof _value));
  }
  uint64_t value = 0xcbf29ce484222325;
};
}

// One frame. Whatever comes here keeps its place: the order decides battles.
void BattleManager::UpdateBattle() {
  m_isInFrame = true;
  Guard(*this, "battle frame", [this] { RunFrame(); });
  m_isInFrame = false;
  for (const Action<>& work : std::exchange(m_afterFrame, {})) work();
}

void BattleManager::RunFrame() {
  if (m_replay) m_replay->UseSkills();
  else input.UseLiftedButton();
  if (m_replay) m_replay->ApplyChanges();
  else CheckAutoStyleChange();
  CheckReserveEvent();
  FrameCount++;
  CurrentPlayTime += static_cast<double>(ConstantsBattle::DeltaTime);
  PushApart(field, FrameCount);
  field.Update();
  const auto hero = field.PlayerUnit();
  field.UpdateGoods(hero ? hero->RootPosition : Vector2{});
  targets.Refresh(field.UnitObjects());
  m_grave.clear();
  if (m_replay) m_replay->Move();
  else input.UpdateController();
  if (CurrentBattleState == BattleState::Playing && FrameCount % BattleRecord::CheckVerifyRandomFrameInterval == 0)
    record.AddVerifyData_RandomValue();
  clock.Run();
}

uint64_t BattleManager::Hash() const {
  Fingerprint hash;
  hash.Add(FrameCount);
  hash.Add(random.Count());
  for (const auto& unit : field.GetUnitList()) {
    hash.Add(unit->UniqueID);
    hash.Add(unit->RootPosition.x);
    hash.Add(unit->RootPosition.y);
    hash.Add(std::string_view(unit->HP.ToString()));
  }
  return hash.value;
}

void BattleManager::CheckAutoStyleChange() {
  if (SkillPresetChangeCooltime > 0) SkillPresetChangeCooltime -= ConstantsBattle::DeltaTime;
  if (StyleChangeCooltime > 0) {
    StyleChangeCooltime -= ConstantsBattle::DeltaTime;
    return;
  }
  const auto hero = field.PlayerUnit();
  if (IsAutoStyleChange && hero && !hero->IsDeath() && !hero->IsStateSkill()) ChangeStyle();
}

void BattleManager::CheckReserveEvent() {
  if (!UtilsBattle::IsEquals(m_reservedSpeed, GameSpeed)) {
    TimeManager::Instance().SetTimeSpeed(TimeUpdateType::Battle, m_reservedSpeed);
    record.AddVerifyData_GameSpeed();
  }
  const auto hero = field.PlayerUnit();
  if (hero && m_reservedStyle != StyleType::None && m_reservedStyle != hero->CurrentStyle)
    ChangeStyleImmediately(std::exchange(m_reservedStyle, StyleType::None), true);
  if (IsAutoSkill != m_reservedAutoSkill) {
    IsAutoSkill = m_reservedAutoSkill;
    record.AddVerifyData_AutoSkill();
  }
  if (hero && m_reservedPreset >= 0) {
    ApplySkillPreset(m_reservedPreset);
    record.AddVerifyData_Preset(std::exchange(m_reservedPreset, -1));
  }
}

void BattleManager::OnSpeedChanged() { GameSpeed = TimeManager::Instance().GetTimeSpeed(TimeUpdateType::Battle); }

void BattleManager::SetAutoSkill(bool _isOn) {
  m_reservedAutoSkill = _isOn;
  if (IsStageMode()) PrefsManager::SetInt(StageAutoSkill, _isOn, true);
}
void BattleManager::SetAutoStyleChange(bool _isOn) {
  IsAutoStyleChange = _isOn;
  if (IsStageMode()) PrefsManager::SetInt(StageAutoStyle, _isOn, true);
}

void BattleManager::ChangeStyle(StyleType _style) {
  if (input.IsInputState()) return;  // not while a skill is being aimed
  m_reservedStyle = _style;
  if (IsStageMode()) PrefsManager::SetInt(StageStyle, static_cast<int32_t>(_style), true);
}
void BattleManager::ChangeStyle() {
  if (const auto hero = field.PlayerUnit()) ChangeStyle(hero->OtherStyle());
}

void BattleManager::ChangeStyleImmediately(StyleType _style, bool _setCooltime) {
  const auto hero = field.PlayerUnit();
  if (!hero) return;
  hero->ChangeStyle(_style);
  input.ClearPressedSkillSlot();
  record.AddVerifyData_SwapStyle();
  if (_setCooltime) StyleChangeCooltime = constants.StyleChangeCooltime;
  OnChangeSkillStyle.Raise(_style);
}

void BattleManager::ChangeSkillPreset(int32_t _preset) {
  StyleChangeCooltime = std::max(StyleChangeCooltime, constants.PreSetSwap_StyleSwapPenalty);
  SkillPresetChangeCooltime = constants.PreSetSwapCoolTime;
  if (IsStageMode()) ApplySkillPreset(_preset);
  else m_reservedPreset = _preset;
}

void BattleManager::ApplySkillPreset(int32_t _preset) {
  CurrentSkillPreset = _preset;
  if (const auto hero = field.PlayerUnit()) hero->ChangeSkillPreset(_preset);
  OnChangeSkillPreset.Raise(_preset);
}
