#pragma once
#include "balance/wealth_value.hpp"
#include "progress/quest_user_data.hpp"

// What the panel of the main screen and the list of quests both show of a quest.
namespace QuestLook {
std::string Title(QuestListType _listType, const QuestUserData& _quest, const char* _between = "");
WealthValue Reward(const QuestUserData& _quest);  // the first one, as often as it would pay now
}
