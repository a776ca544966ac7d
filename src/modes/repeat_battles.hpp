#pragma once
#include "balance/enums.hpp"
#include "battle/objects/battle_log.hpp"
#include "core/singleton_component.hpp"

#include <filesystem>
#include <list>

// Plays fights of any mode one after another by themselves, and writes two tables beside the logs: a row for each fight, and the
// sums of all skills. For those who balance the game; the server hears of no fight. Afterwards the game begins anew.
class RepeatBattles : public SingletonComponent<RepeatBattles> {
 public:
  // "repeatbattle;on;10;7,Trial,12,3||,RelicDungeon,4,1": whether the fights are drawn (else not), how fast they run (else 30
  // times), and for each entry the player (none: the one before), mode, number and how often.
  void SetRepeatMode(const std::string& _command);
  bool IsRepeatMode() const { return m_isRunning; }
  const std::filesystem::path& MainFile() const { return m_mainFile; }
  const std::filesystem::path& SkillFile() const { return m_skillFile; }

 protected:
  void ReleaseInstance() override;

 private:
  struct Entry {
    std::string player;
    ContentsType contents;
    int32_t number, count;
  };
  struct PlayerLog {
    std::string player;
    BattleLog log;  // units: of this fight; skills: of all of them
  };
  static std::vector<Entry> ReadPlan(const std::string& _plan);
  void Begin(bool _isShown, float _speed);
  void Next();
  void ChangePlayer(const std::string& _player);
  void EnterFight();
  void OnSetBattle();
  void OnStep(float _seconds);
  void OnFinish(bool _isClear);
  void End();
  std::string MainRow(bool _isClear) const;
  std::string SkillTable() const;

  std::vector<Entry> m_plan;
  size_t m_index = 0;
  int32_t m_count = 0;  // fights of this entry that are over
  bool m_isRunning = false;
  float m_seconds = 0;  // of this fight
  std::string m_player;
  std::list<PlayerLog> m_logs;
  std::filesystem::path m_mainFile, m_skillFile;
  std::string m_mainTable;

  FIELDS(RepeatBattles, SingletonComponent<RepeatBattles>);
};
