#include "battle/battle_record.hpp"

#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/units/unit_base_player_character.hpp"

using namespace Share::Define;

void BattleRecord::InitVerifyDatas(int32_t _seed) {
  m_lastMoveFrame = 0;
  m_record = SVerifyReplayData{};
  SVerifyReplayData& record = *m_record;
  for (List<uint32_t>* frames :
       {&record.frames_ChangeGameSpeed, &record.frames_ChangePreset, &record.frames_ChangeAutoSkill, &record.frames_ChangeStyle,
        &record.frames_MoveStartStop, &record.frames_SkillUse, &record.frames_SkillInput})
    frames->clear();  // empty, but there
  for (List<float>* values :
       {&record.gameSpeeds, &record.moveDirectionsX, &record.moveDirectionsY, &record.skillPositionsX, &record.skillPositionsY})
    values->clear();
  for (List<int32_t>* values : {&record.randomValues, &record.changePresets, &record.skillSlots}) values->clear();

  record.randomSeed = _seed;
  record.init_AutoSkill = m_battle.IsAutoSkill;
  record.Init_AutoChangeStyle = m_battle.IsAutoStyleChange;
  if (const auto hero = m_battle.field.PlayerUnit()) record.Init_StyleType = static_cast<int32_t>(hero->CurrentStyle);
}

void BattleRecord::SetIsClear(bool _isClear) {
  if (m_record) m_record->isClear = _isClear;
}

void BattleRecord::AddVerifyData_GameSpeed() {
  if (!m_record) return;
  m_record->frames_ChangeGameSpeed.push_back(m_battle.FrameCount);
  m_record->gameSpeeds.push_back(m_battle.GameSpeed);
}
void BattleRecord::AddVerifyData_AutoSkill() {
  if (m_record) m_record->frames_ChangeAutoSkill.push_back(m_battle.FrameCount);
}
void BattleRecord::AddVerifyData_Preset(int32_t _preset) {
  if (!m_record) return;
  m_record->frames_ChangePreset.push_back(m_battle.FrameCount);
  m_record->changePresets.push_back(_preset);
}
void BattleRecord::AddVerifyData_SwapStyle() {
  if (m_record) m_record->frames_ChangeStyle.push_back(m_battle.FrameCount);
}

void BattleRecord::AddVerifyData_Move(Vector2 _direction) {
  if (!m_record) return;
  m_record->moveDirectionsX.push_back(_direction.x);
  m_record->moveDirectionsY.push_back(_direction.y);
  const uint32_t frame = m_battle.FrameCount, last = std::exchange(m_lastMoveFrame, frame);
  if (frame - last <= 1) return;
  if (last != 0) m_record->frames_MoveStartStop.push_back(last + 1);
  m_record->frames_MoveStartStop.push_back(frame);
}

void BattleRecord::AddVerifyData_SkillUse(SkillSlot _slot, int32_t _companionIndex, const Vector2* _aim) {
  if (!m_record) return;
  m_record->frames_SkillUse.push_back(m_battle.FrameCount);
  m_record->skillSlots.push_back(_companionIndex < 0 ? static_cast<int32_t>(_slot) : _companionIndex + 5);
  if (!_aim) return;
  m_record->frames_SkillInput.push_back(m_battle.FrameCount);
  m_record->skillPositionsX.push_back(_aim->x);
  m_record->skillPositionsY.push_back(_aim->y);
}

void BattleRecord::AddVerifyData_RandomValue() {
  if (m_record) m_record->randomValues.push_back(static_cast<int32_t>(m_battle.random.GetRandomKeyValue() * 9999));
}

SVerifyPlayData BattleRecord::GetVerifyPlayData() const {
  const BattleStatistics& statistics = m_battle.statistics;
  SVerifyPlayData data;
  if (m_record) data.replayData = *m_record;
  data.killcount = statistics.GetKillCount(TeamForce::Force1);
  data.totalDamage = SChunkBigint(statistics.GetTotalDamage(TeamForce::Force1));
  data.totalDamaged = SChunkBigint(statistics.GetTotalDamaged(TeamForce::Force1));
  data.playTime = static_cast<float>(m_battle.CurrentPlayTime);
  data.battlever = ConstantsBattle::VerifyVersion();
  return data;
}
