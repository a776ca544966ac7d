#include "progress/quest_user_data.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/conditions.hpp"
#include "balance/index/contents.hpp"
#include "balance/index/gacha.hpp"
#include "balance/index/shops.hpp"
#include "balance/index/stages.hpp"
#include "base/numbers.hpp"
#include "engine/assets/localize_manager.hpp"
#include "growth/player_growth.hpp"
#include "progress/live_amounts.hpp"
#include "progress/quest_data_manager.hpp"

namespace {

QuestDataManager& Quests() { return QuestDataManager::Instance(); }

// What a goal's first part stands for, as the player knows it.
std::string NameOf(const Growth::Goal& _goal) {
  using namespace TableManager;
  using Type = ConditionType;
  switch (_goal.type) {
    case Type::Gacha: return Gacha::FindGachaBasicWithType(_goal.Part<GachaType>(0))->Name;
    case Type::DungeonPlay:
    case Type::DungeonClear:
    case Type::DungeonClearStep: return Contents::GetContents(_goal.Part<ContentsType>(0))->ContentsName;
    case Type::CompanionActive:
    case Type::CompanionAwaken:
    case Type::CompanionAwakenStep:
    case Type::CompanionDungeonStart:
    case Type::CompanionProfileLevel:
    case Type::CompanionPossession: return Actor::FindPlayerCharacterWithID(_goal.Part<int32_t>(0))->Name;
    case Type::QuestClear: return Quest::GetQuestMenuWithType(_goal.Part<QuestListType>(0))->QuestCategoryName;
    case Type::EquipmentCompose: return _goal.elements[0] == "Weapon" ? "ui_equip_w_weapon" : "ui_equip_w_armor";
    default: return _goal.parts[0];
  }
}

bool HasName(ConditionType _type) {
  using Type = ConditionType;
  constexpr Type WithName[] = {Type::Gacha,
                               Type::DungeonPlay,
                               Type::DungeonClear,
                               Type::DungeonClearStep,
                               Type::CompanionActive,
                               Type::CompanionAwaken,
                               Type::CompanionAwakenStep,
                               Type::CompanionDungeonStart,
                               Type::CompanionProfileLevel,
                               Type::CompanionPossession,
                               Type::QuestClear,
                               Type::EquipmentCompose,
                               Type::CharacterStatusUp,
                               Type::EnchantStatusLevelUp,
                               Type::CharacterStatusLevel,
                               Type::EnchantStatusLevel};
  return std::ranges::find(WithName, _type) != std::end(WithName);
}

TextArguments ArgumentsOf(const Growth::Goal& _goal) {
  const auto localize = [](const std::string& _key) { return LocalizeManager::Instance().GetLocalizeStr(_key); };
  TextArguments arguments = _goal.parts;
  if (arguments.empty()) return arguments;
  if (_goal.type == ConditionType::Stage) {
    const RowPtr<TableData_Stage> stage = TableManager::Stage::FindStageWithID(_goal.Part<int32_t>(0));
    return {std::to_string(stage->Chapter) + "-" + std::to_string(stage->Number)};
  }
  if (_goal.type == ConditionType::Date) {
    const DateTime date = DateTime().AddSeconds(static_cast<double>(_goal.target));
    arguments.clear();
    for (const int part : {date.Year(), date.Month(), date.Day(), date.Hour(), date.Minute(), date.Second()})
      arguments.push_back(std::to_string(part));
    return arguments;
  }
  if (_goal.type == ConditionType::PurchasePackage) {
    const TableManager::Shop_Table* product = TableManager::Shop::FindShopWithID(_goal.Part<ShopType>(0), _goal.Part<int32_t>(1));
    return {product ? localize(product->Name) : "", arguments.back()};
  }
  if (HasName(_goal.type)) arguments[0] = localize(NameOf(_goal));
  return arguments;
}

}

bool QuestUserData::IsPossibleClear() const { return Quests().IsReached(Quests().Find(m_key)); }
bool QuestUserData::IsMaxStep() const { return Quests().Find(m_key).IsDone(); }
int64_t QuestUserData::GetAmount() const { return Quests().AmountOf(Quests().Find(m_key)); }
RowPtr<TableData_QuestBase> QuestUserData::QuestTable() const { return Quests().Find(m_key).quest; }

int64_t QuestUserData::GetMaxAmount() const {
  const QuestDataManager::Entry& entry = Quests().Find(m_key);
  return entry.IsDone() || !entry.Current() ? 0 : entry.Current()->target;
}

int32_t QuestUserData::PossibleGainRewardCount() const {
  const QuestDataManager::Entry& entry = Quests().Find(m_key);
  if (!entry.IsRepeat() || !entry.Current() || entry.Current()->target <= 0) return 1;
  return static_cast<int32_t>(std::clamp<int64_t>(GetAmount() / entry.Current()->target, 1, std::numeric_limits<int32_t>::max()));
}

ConditionType QuestUserData::CurrentStepType() const {
  const Growth::Goal* goal = Quests().Find(m_key).Current();
  return goal ? goal->type : ConditionType::None;
}

bool QuestUserData::IsAmountShown() const {
  const auto row = TableManager::Condition::GetOpenConditionType(CurrentStepType());
  return row && row->AmountEnable;
}

std::string QuestUserData::GetLocalize() const {
  const Growth::Goal* goal = Quests().Find(m_key).Current();
  const auto row = goal ? TableManager::Condition::GetOpenConditionType(goal->type) : nullptr;
  return row ? LocalizeManager::Instance().GetLocalizeStr(row->Description, ArgumentsOf(*goal)) : "";
}
