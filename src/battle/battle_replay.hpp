#pragma once
#include "battle/battle_record.hpp"

class BattleManager;

// Plays a recorded battle again: whatever the player did comes at the same frame. Seed and loadout are set as for the battle
// itself.
class BattleReplay {
 public:
  BattleReplay(BattleManager& _battle, const Share::Define::SVerifyReplayData& _record) : m_battle(_battle), m_record(_record) {}
  void UseSkills();     // what was pressed between the last frame and this one
  void ApplyChanges();  // of speed, style, skills and set, at the start of a frame
  void Move();          // after a frame, for the next one

 private:
  bool IsNow(const List<uint32_t>& _frames, size_t& _next) const;  // and goes on to the next entry
  BattleManager& m_battle;
  const Share::Define::SVerifyReplayData m_record;
  size_t m_speed = 0, m_style = 0, m_autoSkill = 0, m_preset = 0, m_skill = 0, m_aim = 0, m_run = 0, m_move = 0;
  bool m_isMoving = false;
};
