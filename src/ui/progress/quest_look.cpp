#include "ui/progress/quest_look.hpp"

#include "balance/index/rewards.hpp"
#include "engine/assets/localize_manager.hpp"

std::string QuestLook::Title(QuestListType _listType, const QuestUserData& _quest, const char* _between) {
  const LocalizeManager& texts = LocalizeManager::Instance();
  const TableData_QuestBase& row = *_quest.QuestTable();
  const RowPtr<TableData_Questmenu> menu = TableManager::Quest::GetQuestMenuWithType(_listType);
  return texts.GetLocalizeStr(menu->QuestHeadName, {std::to_string(row.Index)}) + _between + texts.GetLocalizeStr(row.QuestNameLocalize);
}

WealthValue QuestLook::Reward(const QuestUserData& _quest) {
  for (const auto& bundle : TableManager::RewardList::GetRewardDatas(_quest.QuestTable()->QuestRewardIDs))
    if (!bundle->Items.empty()) {
      WealthValue reward = bundle->Items[0].Value;
      reward.amount = reward.amount * _quest.PossibleGainRewardCount();
      return reward;
    }
  return {};
}
