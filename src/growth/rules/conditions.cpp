#include "growth/rules/conditions.hpp"

#include "balance/cells.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/conditions.hpp"
#include "balance/index/contents.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/table_manager.hpp"
#include "base/numbers.hpp"
#include "growth/rules/enchants.hpp"

#include <limits>

namespace Growth {

namespace {

constexpr int64_t Never = std::numeric_limits<int64_t>::max();

// A companion that nobody has counts as one without levels.
SCompanion CompanionOf(const GrowthState& _state, const Goal& _goal) {
  const SCompanion* companion = Find(_state.companions, _goal.Part<int32_t>(0));
  return companion ? *companion : SCompanion{};
}

int64_t CompanionsWithLevel(const GrowthState& _state) {
  return std::ranges::count_if(_state.companions, [](const SCompanion& _companion) { return _companion.lv > 0; });
}

int64_t MostCompanionsTogether(const GrowthState& _state) {
  int64_t most = 0;
  for (const SCompanionPresetData& preset : _state.preset.companion)
    most = std::max<int64_t>(most, std::ranges::count_if(preset.items, [](int32_t _id) { return _id > 0; }));
  return most;
}

// Counts within one overleap level: who is beyond it has done all of it.
int64_t EnchantAmount(const GrowthState& _state, const Goal& _goal) {
  const int32_t asked = _goal.Part<int32_t>(1), reached = _state.playercharacter.overleaplv;
  const RowPtr<TableData_Enchantstatus> row = TableManager::Overleap::GetEnchantStatusWithStatusType(_goal.Part<StatusType>(0));
  if (!row || reached < asked) return 0;
  return reached > asked ? _goal.target : EnchantLevel(_state, *row);
}

int64_t SecondsOf(DateTime _time) { return static_cast<int64_t>(_time.SecondsSince(DateTime())); }

}

Goal ReadGoal(ConditionType _type, const std::string& _value) {
  Goal goal{.type = _type};
  for (std::string_view part : Cells::Split(_value, TableManager::SPLIT_DELIMITER_COMMA)) goal.parts.emplace_back(part);
  goal.elements = goal.parts;
  if (!goal.elements.empty()) goal.elements.pop_back();
  goal.target = goal.parts.empty() ? Never : ParseNumber<int64_t>(goal.parts.back()).value_or(Never);

  if (_type == ConditionType::Date) {
    const std::optional<DateTime> date = DateTime::Parse(_value);
    goal.target = date ? SecondsOf(*date) : Never;
  }
  if (_type == ConditionType::CompanionPossession) goal.target = 1;  // its value is the companion alone
  if (_type == ConditionType::Update) goal.target = Never;
  if (goal.elements.empty()) return goal;
  if (_type == ConditionType::EquipmentCompose && goal.elements[0] != "Weapon") goal.elements = {"Armor"};  // any piece of it
  if (_type == ConditionType::SkillEquipGrade) goal.elements.resize(1);                                     // skills have no lesser steps
  return goal;
}

std::vector<Goal> GoalsOf(const std::string& _key) {
  std::vector<Goal> goals;
  const RowPtr<TableData_OpenCondition> row = TableManager::Condition::GetOpenCondition(_key);
  if (!row) return goals;
  for (size_t i = 0; i < row->Condition.size(); i++)
    goals.push_back(ReadGoal(row->Condition[i], i < row->Value.size() ? row->Value[i] : std::string()));
  return goals;
}

int32_t FriendshipLevel(const GrowthState& _state) {
  int32_t sum = 0;
  for (const SCompanion& companion : _state.companions) sum += companion.lv;
  return sum;
}

Affection AffectionOf(int32_t _lovePoints) {
  const int32_t last = static_cast<int32_t>(TableManager::Companion::GetCompanionLoveList().size()) - 1;
  Affection affection{.points = _lovePoints};
  while (affection.level < last) {
    const int32_t need = TableManager::Companion::GetCompanionLove(affection.level)->NeedLovePoint;
    if (affection.points < need) break;
    affection.points -= need;
    affection.level++;
  }
  return affection;
}

std::optional<int64_t> AmountOf(const GrowthState& _state, const Goal& _goal, DateTime _now) {
  switch (_goal.type) {
    case ConditionType::PlayerCharacterLevel: return _state.playercharacter.lv;
    case ConditionType::Stage: return _state.stage.clearstageid;
    case ConditionType::Date: return SecondsOf(_now);
    case ConditionType::OverleapGoalStep: return _state.playercharacter.overleaplv;
    case ConditionType::CharacterStatusLevel: return ValueOf(_state.playercharacter.statuslv, _goal.Part<StatusType>(0));
    case ConditionType::EnchantStatusLevel: return EnchantAmount(_state, _goal);
    case ConditionType::CompanionFriendShipLevel: return FriendshipLevel(_state);
    case ConditionType::CompanionActiveAnyone: return CompanionsWithLevel(_state);
    case ConditionType::CompanionEquipCount: return MostCompanionsTogether(_state);
    case ConditionType::CompanionActive:
    case ConditionType::CompanionPossession: return CompanionOf(_state, _goal).lv > 0;
    case ConditionType::CompanionAwakenStep: return CompanionOf(_state, _goal).awaken;
    case ConditionType::CompanionProfileLevel: return AffectionOf(CompanionOf(_state, _goal).lovep).level;
    case ConditionType::Update: return 0;
    default: return std::nullopt;
  }
}

bool IsReached(const GrowthState& _state, const std::string& _key, DateTime _now) {
  const std::vector<Goal> goals = GoalsOf(_key);
  return goals.empty() || AmountOf(_state, goals[0], _now).value_or(0) >= goals[0].target;
}

bool IsOpen(const GrowthState& _state, ContentsType _contents) {
  const RowPtr<TableData_Contenttype> row = TableManager::Contents::GetContents(_contents);
  return row && IsReached(_state, row->OpenKey);
}

}
