#include "balance/index/dungeons.hpp"
#include "growth/helper_calculate.hpp"
#include "growth/player_growth.hpp"
#include "growth/rules/conditions.hpp"
#include "growth/rules/purse.hpp"
#include "growth/rules/season.hpp"
#include "modes/boss_battle_manager.hpp"
#include "modes/companion_dungeon_manager.hpp"
#include "modes/grow_dungeon_manager.hpp"
#include "modes/pvp_data_manager.hpp"
#include "modes/season_dungeon_manager.hpp"
#include "script/veteran/veteran.hpp"
#include "ui/framework/gui_manager.hpp"

// What the able player leaves the road for.
namespace {

constexpr double Stronger = 1.15;   // than at the last defeat: then he tries again
constexpr int32_t MostKills = 100;  // in the growth dungeon, where more bring nothing

const GrowthState& State() { return PlayerGrowth::Instance().state; }
double Power() { return CalculateManager::TotalPower::GetTotalPowerAll().ToDouble(); }

// Whose pieces are worth the tickets, the best first; later always the same one.
int32_t WantedCompanion() {
  constexpr int32_t order[] = {1003, 1009, 1007, 1010, 1006, 1011, 1012};
  for (const int32_t id : order) {
    const SCompanion* companion = Growth::Find(State().companions, id);
    if (!companion || companion->lv == 0) return id;
  }
  return 1009;
}

Dungeon& DungeonOf(ContentsType _mode) { return dynamic_cast<Dungeon&>(SingletonGame<>::Of(_mode)); }

}

bool Veteran::CanWin(ContentsType _mode) const {
  const auto lost = m_lostWith.find(_mode);
  return lost == m_lostWith.end() || Power() >= lost->second * Stronger;
}

bool Veteran::HasTickets(ContentsType _mode) const { return Growth::ValueOf(State().ticket, DungeonOf(_mode).Ticket()) > 0; }

Routine Veteran::Sweep(ContentsType _mode, int32_t _floor) {
  Dungeon& dungeon = DungeonOf(_mode);
  dungeon.Sweep(_floor, Growth::ValueOf(State().ticket, dungeon.Ticket()));
  while (!NetworkManager::Instance().IsIdle()) co_await NextFrame();
  GuiManager::Instance().HideGuiBaseAllOutMainInterface();
}

Routine Veteran::PlayModes() {
  using enum ContentsType;
  for (const ContentsType mode : FloorDungeon::All())
    if (Growth::IsOpen(State(), mode)) {
      Routine play = PlayDungeon(mode);
      co_await play;
    }
  const std::pair<ContentsType, Routine (Veteran::*)()> others[] = {{GrowDungeon, &Veteran::PlayGrowthDungeon},
                                                                    {SeasonDungeon, &Veteran::PlaySeason},
                                                                    {PlayerVsPlayer, &Veteran::PlayDuels},
                                                                    {BossBattle, &Veteran::PlayBoss}};
  for (const auto& [mode, method] : others)
    if (Growth::IsOpen(State(), mode)) {
      Routine play = (this->*method)();
      co_await play;
    }
}

Routine Veteran::PlayDungeon(ContentsType _mode) {
  if (_mode == ContentsType::CompanionDungeon) CompanionDungeonManager::Instance().SetCompanionId(WantedCompanion());
  while (HasTickets(_mode)) {
    const FloorDungeon& dungeon = FloorDungeon::Of(_mode);
    const int32_t next = dungeon.NextFloor(), cleared = dungeon.ClearNumber();
    if (next > cleared && dungeon.FindFloor(next) && CanWin(_mode)) {
      Routine fight = Fight(_mode, next);
      co_await fight;
    } else if (cleared > 0) {
      Routine sweep = Sweep(_mode, cleared);
      co_await sweep;
      co_return;
    } else {
      co_return;
    }
  }
}

Routine Veteran::PlayGrowthDungeon() {
  constexpr ContentsType mode = ContentsType::GrowDungeon;
  while (HasTickets(mode)) {
    const int32_t kills = GrowDungeonManager::Instance().KillCount();
    if (kills < MostKills && CanWin(mode)) {
      Routine fight = Fight(mode, 1);
      co_await fight;
      m_lostWith[mode] = Power();  // each run goes as far as it can
    } else {
      Routine sweep = Sweep(mode, 1);
      co_await sweep;
      co_return;
    }
  }
}

Routine Veteran::PlaySeason() {
  SeasonDungeonManager& season = SeasonDungeonManager::Instance();
  const auto isOpen = std::make_shared<bool>(false);
  season.Send_SeasonDungeon_Enter([isOpen](bool _isOpen) { *isOpen = _isOpen; });
  while (!NetworkManager::Instance().IsIdle()) co_await NextFrame();
  if (!*isOpen) co_return;
  for (bool hasBought = true; std::exchange(hasBought, false);) {
    for (const int32_t id : season.GetOffer()) {
      const auto row = TableManager::SeasonDungeonBuff::FindSeasonDungeonBuffWithID(id);
      const int32_t level = season.GetSeasonBuffLevel(id);
      if (!row || level >= row->MaxLevel) continue;
      if (Growth::Held(State().currency, CurrencyType::SeasonDungeonBuff) < Season::BuffPrice(*row, level + 1)) continue;
      season.Send_SeasonDungeon_LevelUp(id, {});
      hasBought = true;
      break;  // there is a new offer now
    }
    while (!NetworkManager::Instance().IsIdle()) co_await NextFrame();
  }
  Routine floors = PlayDungeon(ContentsType::SeasonDungeon);
  co_await floors;
}

Routine Veteran::PlayDuels() {
  PVPDataManager& duels = PVPDataManager::Instance();
  duels.Send_Enter({});
  while (!NetworkManager::Instance().IsIdle()) co_await NextFrame();
  while (duels.IsPossibleBattle()) {
    Routine duel = Fight(ContentsType::PlayerVsPlayer, 0);
    co_await duel;
  }
}

Routine Veteran::PlayBoss() {
  if (std::exchange(m_isBossDone, true)) co_return;
  BossBattleManager& boss = BossBattleManager::Instance();
  boss.Send_BossBattle_Enter({});
  while (!NetworkManager::Instance().IsIdle()) co_await NextFrame();
  if (!boss.CanEnter()) co_return;
  const int32_t next = boss.Number() + 1;
  Routine fight = Fight(ContentsType::BossBattle, TableManager::BossBattle::FindBossBattleWithID(next) ? next : boss.Number());
  co_await fight;
}
