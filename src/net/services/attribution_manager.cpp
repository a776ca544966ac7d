#include "net/services/attribution_manager.hpp"

#include "balance/index/stages.hpp"
#include "net/services/event_file.hpp"

void AttributionManager::Note(const std::string& _milestone) { EventFile::Write("Milestone_" + _milestone); }
void AttributionManager::NoteLevel(const std::string& _milestone, int64_t _level) {
  if (_level >= 1000) Note(_milestone);
}

void AttributionManager::StageChapterClear(int32_t _stageId) {
  const auto stage = TableManager::Stage::FindStageWithID(_stageId);
  if (!stage || TableManager::Stage::GetChapterStageKeyList(stage->Chapter).back() != _stageId) return;
  const int32_t chapter = stage->Chapter;
  if (chapter <= 5 || (chapter <= 50 && chapter % 5 == 0)) Note("Chapter" + std::to_string(chapter));
}

void AttributionManager::JoinContents(ContentsType _contents) {
  switch (_contents) {
    case ContentsType::BossBattle: return Note("WorldBoss");
    case ContentsType::EquipmentDungeon:
    case ContentsType::GrowDungeon:
    case ContentsType::OverleapDungeon:
    case ContentsType::CompanionDungeon: return Note(ToText(_contents));
    default: return;
  }
}

void AttributionManager::JoinWorldBossDifficult10(int32_t _difficulty) {
  if (_difficulty == 10) Note("WorldBoss10");
}
