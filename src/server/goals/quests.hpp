#pragma once
#include "balance/index/quests.hpp"
#include "server/people/player.hpp"

namespace Server {

// The guide quest to do now, all daily, weekly and repeat quests, finished ones too.
List<SQuest> QuestsOf(const Player& _player);
void RenewQuests(PlayerState& _state, QuestListType _list);  // a day or a week begins: from now on they count anew

}
