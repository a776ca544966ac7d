#pragma once
#include "battle/basics/enums.hpp"
#include "net/protocol/battle_states.hpp"

class BattleBase;

// Writes down what the player does in a battle, and a number drawn every 100 frames that tells a later replay whether it is
// still the same battle.
class BattleRecord {
 public:
  static constexpr uint32_t CheckVerifyRandomFrameInterval = 100;

  explicit BattleRecord(BattleBase& _battle) : m_battle(_battle) {}
  void InitVerifyDatas(int32_t _seed);  // a battle starts; before the first one nothing is written
  void SetIsClear(bool _isClear);

  void AddVerifyData_GameSpeed();
  void AddVerifyData_AutoSkill();
  void AddVerifyData_Preset(int32_t _preset);
  void AddVerifyData_SwapStyle();
  void AddVerifyData_Move(Vector2 _direction);                                                 // each frame with a direction
  void AddVerifyData_SkillUse(SkillSlot _slot, int32_t _companionIndex, const Vector2* _aim);  // companion -1: the hero's own
  void AddVerifyData_RandomValue();

  Share::Define::SVerifyPlayData GetVerifyPlayData() const;  // what a mode reports when it ends

 private:
  BattleBase& m_battle;
  std::optional<Share::Define::SVerifyReplayData> m_record;
  uint32_t m_lastMoveFrame = 0;
};
