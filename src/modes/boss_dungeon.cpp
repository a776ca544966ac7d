#include "modes/boss_dungeon.hpp"

#include "battle/objects/battle_view.hpp"

void BossDungeon::SetGameInit() {
  m_part = Part::Crowd;
  FloorDungeon::SetGameInit();
}

void BossDungeon::OnStep(float _seconds) {
  BattleManager& battle = BattleManager::Instance();
  if (m_part == Part::Crowd) {
    if (battle.field.MonsterDeadCount >= m_clearMonsterDeadCount && battle.field.PlayerUnit()) EndCrowd();
  } else if (m_part == Part::Quiet && (m_quietTime -= _seconds) <= 0) {
    m_part = Part::Boss;
    BattleView::Get().Rumble(false);
    battle.spawn.SpawnMonster_Boss(Type(), m_currNumber);
  }
}

void BossDungeon::EndCrowd() {
  m_part = Part::Quiet;
  m_quietTime = Setting("BossSpawnDelay");
  BattleManager::Instance().spawn.SpawnStopAndMonsterAllDead();
  BattleView::Get().Rumble(true);
}

bool BossDungeon::IsClear() const { return m_part == Part::Boss && IsBossBeaten(); }
bool BossDungeon::IsBossBeaten() const { return BattleManager::Instance().spawn.IsSpawnMonsterAllRemoved(); }
bool BossDungeon::IsTimeRunning() const { return m_part != Part::Boss || !BattleManager::Instance().spawn.IsSpawnMonsterAllDead(); }
void BossDungeon::OnEnd() { BattleView::Get().Rumble(false); }
