#include "growth/rules/conditions.hpp"

#include "balance/cells.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/conditions.hpp"
#include "balance/index/contents.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/table_manager.hpp"
#include "base/numbers.hpp"
#include "growth/rules/overleap.hpp"

#include <limits>

namespace Growth {

namespace {

using Elements = std::vector<std::string>;

template <class T>
T ElementAt(const Elements& _elements, size_t _index) {
  return _index < _elements.size() ? FromText<T>(_elements[_index]).value_or(T{}) : T{};
}

// A companion that nobody has counts as one without levels.
SCompanion CompanionOf(const GrowthState& _state, const Elements& _elements) {
  const SCompanion* companion = Find(_state.companions, ElementAt<int32_t>(_elements, 0));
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
int64_t EnchantAmount(const GrowthState& _state, const Elements& _elements) {
  const auto type = ElementAt<StatusType>(_elements, 0);
  const int32_t asked = ElementAt<int32_t>(_elements, 1), reached = _state.playercharacter.overleaplv;
  const RowPtr<TableData_Enchantstatus> row = TableManager::Overleap::GetEnchantStatusWithStatusType(type);
  if (!row || reached < asked) return 0;
  if (reached > asked) return std::numeric_limits<int32_t>::max();
  return EnchantLevel(_state, *row);
}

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

std::optional<int64_t> AmountOf(const GrowthState& _state, ConditionType _type, const Elements& _elements) {
  switch (_type) {
    case ConditionType::PlayerCharacterLevel: return _state.playercharacter.lv;
    case ConditionType::Stage: return _state.stage.clearstageid;
    case ConditionType::OverleapGoalStep: return _state.playercharacter.overleaplv;
    case ConditionType::CharacterStatusLevel: return ValueOf(_state.playercharacter.statuslv, ElementAt<StatusType>(_elements, 0));
    case ConditionType::EnchantStatusLevel: return EnchantAmount(_state, _elements);
    case ConditionType::CompanionFriendShipLevel: return FriendshipLevel(_state);
    case ConditionType::CompanionActiveAnyone: return CompanionsWithLevel(_state);
    case ConditionType::CompanionEquipCount: return MostCompanionsTogether(_state);
    case ConditionType::CompanionActive: return CompanionOf(_state, _elements).lv > 0;
    case ConditionType::CompanionAwakenStep: return CompanionOf(_state, _elements).awaken;
    case ConditionType::CompanionProfileLevel: return AffectionOf(CompanionOf(_state, _elements).lovep).level;
    default: return std::nullopt;
  }
}

bool IsReached(const GrowthState& _state, const std::string& _key, DateTime _now) {
  const RowPtr<TableData_OpenCondition> row = TableManager::Condition::GetOpenCondition(_key);
  if (!row || row->Condition.empty()) return true;
  const ConditionType type = row->Condition[0];
  const std::string& value = row->Value[0];
  if (type == ConditionType::Date) return _now >= DateTime::Parse(value).value_or(DateTime());

  Elements elements;
  for (std::string_view part : Cells::Split(value, TableManager::SPLIT_DELIMITER_COMMA)) elements.emplace_back(part);
  if (elements.empty()) return true;
  if (type == ConditionType::CompanionPossession) return CompanionOf(_state, elements).lv > 0;
  const int64_t goal = ParseNumber<int64_t>(elements.back()).value_or(0);
  elements.pop_back();
  return AmountOf(_state, type, elements).value_or(0) >= goal;
}

bool IsOpen(const GrowthState& _state, ContentsType _contents) {
  const RowPtr<TableData_Contenttype> row = TableManager::Contents::GetContents(_contents);
  return row && IsReached(_state, row->OpenKey);
}

}
