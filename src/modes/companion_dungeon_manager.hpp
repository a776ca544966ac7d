#pragma once
#include "modes/boss_dungeon.hpp"

// Played with one more companion, the player's own or not, of whom pieces are found on the way.
class CompanionDungeonManager : public SingletonGame<CompanionDungeonManager, BossDungeon> {
 public:
  ContentsType Type() const override { return ContentsType::CompanionDungeon; }
  int32_t CompanionId() const;  // the last choice of this player on this computer
  void SetCompanionId(int32_t _id);
  void Sweep(int32_t _floor, int32_t _count) override;

 private:
  void SetGameInit() override;
  void SendBegin() override;
  void SendFinish() override;
};
