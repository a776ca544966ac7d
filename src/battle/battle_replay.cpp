#include "battle/battle_replay.hpp"

#include "battle/battle_manager.hpp"

bool BattleReplay::IsNow(const List<uint32_t>& _frames, size_t& _next) const {
  if (_next >= _frames.size() || _frames[_next] != m_battle.FrameCount) return false;
  _next++;
  return true;
}

void BattleReplay::UseSkills() {
  while (m_skill < m_record.frames_SkillUse.size() && IsNow(m_record.frames_SkillUse, m_skill)) {
    UnitSkillBase* skill = m_battle.input.FindSkill(static_cast<SkillSlot>(m_record.skillSlots[m_skill - 1]));
    if (!skill) continue;
    Vector2 aim;
    if (skill->UseInput() && IsNow(m_record.frames_SkillInput, m_aim))
      aim = {m_record.skillPositionsX[m_aim - 1], m_record.skillPositionsY[m_aim - 1]};
    skill->UseByHand(aim);
  }
}

void BattleReplay::ApplyChanges() {
  while (IsNow(m_record.frames_ChangeGameSpeed, m_speed)) m_battle.SetGameSpeed(m_record.gameSpeeds[m_speed - 1]);
  while (IsNow(m_record.frames_ChangeStyle, m_style)) m_battle.ChangeStyle();
  while (IsNow(m_record.frames_ChangeAutoSkill, m_autoSkill)) m_battle.SetAutoSkill(!m_battle.IsAutoSkill);
  while (IsNow(m_record.frames_ChangePreset, m_preset)) m_battle.ChangeSkillPreset(m_record.changePresets[m_preset - 1]);
}

void BattleReplay::Move() {
  if (IsNow(m_record.frames_MoveStartStop, m_run)) m_isMoving = !m_isMoving;
  m_battle.MoveInputDirection = {};
  if (!m_isMoving || m_move >= m_record.moveDirectionsX.size()) return;
  m_battle.MoveInputDirection = {m_record.moveDirectionsX[m_move], m_record.moveDirectionsY[m_move]};
  m_move++;
}
