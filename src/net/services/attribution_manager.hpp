#pragma once
#include "balance/common_enums.hpp"
#include "core/singleton_component.hpp"

// Notes the first milestones of a new player, in the same file as all other events.
class AttributionManager : public SingletonComponent<AttributionManager> {
 public:
  void Login() { Note("Login"); }
  void ChangeNickname() { Note("Nickname"); }
  void CompletePrologue() { Note("Prologue"); }
  void BuyGacha() { Note("Gacha"); }
  void DailyQuestClear() { Note("DailyQuest"); }
  void StageChapterClear(int32_t _stageId);  // counts for the last stage of some chapters
  void JoinContents(ContentsType _contents);
  void JoinWorldBossDifficult10(int32_t _difficulty);
  void AttackStatus1000Greater(int64_t _level) { NoteLevel("Attack1000", _level); }
  void MaxHealthPointStatus1000Greater(int64_t _level) { NoteLevel("MaxHealthPoint1000", _level); }
  void EnemyKillHealing1000Greater(int64_t _level) { NoteLevel("EnemyKillHealing1000", _level); }

 private:
  void Note(const std::string& _milestone);
  void NoteLevel(const std::string& _milestone, int64_t _level);

  FIELDS(AttributionManager, SingletonComponent<AttributionManager>);
};
