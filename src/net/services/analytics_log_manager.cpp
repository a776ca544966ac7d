#include "net/services/analytics_log_manager.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/stages.hpp"
#include "net/services/event_file.hpp"

namespace {
std::string Part(const std::string& _text) { return _text; }
template <class T>
std::string Part(T _value) {
  if constexpr (std::is_enum_v<T>) return ToText(_value);
  else return std::to_string(_value);
}
template <class... Parts>
std::string Name(const std::string& _first, const Parts&... _parts) {
  return _first + (("_" + Part(_parts)) + ...);
}
std::string Outcome(bool _isWin) { return _isWin ? "Win" : "Lose"; }
}

void AnalyticsLogManager::OnFrame() {
  if (!m_queue.empty()) WriteNext();
}
void AnalyticsLogManager::ReleaseInstance() {
  while (!m_queue.empty()) WriteNext();
}
void AnalyticsLogManager::WriteNext() {
  EventFile::Write(m_queue.front());
  m_queue.pop_front();
}

void AnalyticsLogManager::SetErrorReporting(int32_t _area, int64_t _playerId, const std::string& _nickname) {
  EventFile::SetCrashNotes("AreaNumber " + std::to_string(_area) + "\nPlayerID " + std::to_string(_playerId) + "\nNickname " + _nickname +
                           "\n");
}

void AnalyticsLogManager::F_Use_Equip(EquipmentType _type, GeneralGradeType _grade, int32_t _subGrade) {
  SetLog(Name("F_Use_Equip", _type, _grade, _subGrade));
}
void AnalyticsLogManager::Use_D(ContentsType _contents) { SetLog(Name("Use_D", _contents)); }
void AnalyticsLogManager::Use_G(GachaType _gacha, int32_t _amount, bool _isAd) {
  SetLog(Name("Use_G", _gacha) + (_isAd ? "AD" : std::to_string(_amount)));
}
void AnalyticsLogManager::F_Stage(int32_t _stageId, bool _isWin) {
  if (const auto stage = TableManager::Stage::FindStageWithID(_stageId))
    SetLog(Name("F_Stage", stage->Chapter, stage->Number, Outcome(_isWin)));
}
void AnalyticsLogManager::F_D_BossBattle(int32_t _difficulty) { SetLog(Name("F_D_BossBattle", _difficulty)); }
void AnalyticsLogManager::F_D_GrowDungeon(int32_t _killCount) {
  for (int32_t kills = _killCount / 10 * 10; kills >= 10; kills -= 10) SetLog(Name("F_D_GrowDungeon", kills));
}
void AnalyticsLogManager::F_D_EquipmentDungeon(int32_t _stage, bool _isWin) {
  SetLog(Name("F_D_EquipmentDungeon", _stage, Outcome(_isWin)));
}
void AnalyticsLogManager::F_D_OverleapDungeon(int32_t _stage, bool _isWin) { SetLog(Name("F_D_OverleapDungeon", _stage, Outcome(_isWin))); }
void AnalyticsLogManager::F_D_CompanionDungeon(int32_t _stage, bool _isWin) {
  SetLog(Name("F_D_CompanionDungeon", _stage, Outcome(_isWin)));
}
void AnalyticsLogManager::F_D_CompanionDungeon_Likability(int32_t _companionId) {
  if (const auto companion = TableManager::Actor::FindPlayerCharacterWithID(_companionId))
    SetLog(Name("F_D_CompanionDungeon", companion->CutSceneAnimationName));
}

void AnalyticsLogManager::F_Guide(int32_t _number) { SetLog(Name("F_Guide", _number)); }
void AnalyticsLogManager::Use_Ad_Count(int64_t _count) { SetLog(Name("Use_Ad_Count", _count)); }
void AnalyticsLogManager::Use_Ad_Shop(int32_t _shopId, int64_t _count) { SetLog(Name("Use_Ad_Shop", _shopId, _count)); }
void AnalyticsLogManager::Use_Ad_Pass(int32_t _passId, int64_t _count) { SetLog(Name("Use_Ad_Pass", _passId, _count)); }
void AnalyticsLogManager::Use_Ad_Buff(int32_t _buffId, int64_t _count) { SetLog(Name("Use_Ad_Buff", _buffId, _count)); }
