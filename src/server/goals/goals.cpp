#include "server/goals/goals.hpp"

#include "server/goals/quest_record.hpp"

namespace Server {

namespace {

constexpr int64_t All = std::numeric_limits<int64_t>::max();

int64_t ClearedStep(const PlayerState& _state, ContentsType _contents) {
  int64_t cleared = 0;
  VisitClimbs([&](ContentsType _mode, const auto& _record) { cleared = _mode == _contents ? _record.clearstageid : cleared; }, _state);
  switch (_contents) {
    case ContentsType::Trial: return _state.stage.clearstageid;
    case ContentsType::SeasonDungeon: return _state.seasondungeon.clearstageid;
    case ContentsType::GrowDungeon: return _state.growdungeon.maxstep;
    default: return cleared;
  }
}

std::optional<int64_t> KnownAmount(const Player& _player, const Growth::Goal& _goal) {
  switch (_goal.type) {
    case ConditionType::DungeonClearStep: return ClearedStep(_player.state, _goal.Part<ContentsType>(0));
    case ConditionType::QuestClear: return FinishedQuests(_player.state, _goal.Part<QuestListType>(0));
    case ConditionType::GuideQuestClear: {
      const RowPtr<TableData_QuestBase> current = CurrentGuide(_player.state);
      return current ? current->Index - 1 : All;
    }
    default: return Growth::AmountOf(_player.state, _goal, _player.Now());
  }
}

}

int64_t AmountOf(const Player& _player, const Growth::Goal& _goal, const Tally& _since) {
  if (const auto known = KnownAmount(_player, _goal)) return *known;
  const std::string key = TallyKey(_goal.type, _goal.elements);
  return Growth::ValueOf(_player.state.tally, key) - Growth::ValueOf(_since, key);
}

bool IsReached(const Player& _player, const Growth::Goal& _goal, const Tally& _since) {
  return AmountOf(_player, _goal, _since) >= _goal.target;
}

bool IsReached(const Player& _player, const std::string& _key, const Tally& _since) {
  const std::vector<Growth::Goal> goals = Growth::GoalsOf(_key);
  return goals.empty() || IsReached(_player, goals[0], _since);
}

bool IsBelieved(ConditionType _type) {
  using Type = ConditionType;
  constexpr Type Believed[] = {Type::MainUIEntry,     Type::CompanionDungeonUIEntry, Type::SkillAutoActive,
                               Type::StyleAutoActive, Type::EquipmentAutoEquip,      Type::NicknameChangeEntry};
  return std::ranges::find(Believed, _type) != std::end(Believed);
}

}
