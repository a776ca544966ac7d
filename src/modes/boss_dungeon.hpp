#pragma once
#include "modes/floor_dungeon.hpp"

// A dungeon whose floors have two parts: a crowd, and after a moment of quiet their boss. One clock runs through both, but no
// longer once the boss has fallen.
class BossDungeon : public FloorDungeon {
 protected:
  void SetGameInit() override;
  void OnStep(float _seconds) override;
  bool IsClear() const override;
  bool IsTimeRunning() const override;
  void OnEnd() override;
  virtual bool IsBossBeaten() const;  // he takes a moment to fall

 private:
  enum class Part { Crowd, Quiet, Boss };
  void EndCrowd();

  Part m_part = Part::Crowd;
  float m_quietTime = 0;
};
