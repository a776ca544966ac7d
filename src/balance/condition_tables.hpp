#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// Goals that open things: a kind and a target for each step.
namespace TableData {
RECORD(TableData_OpenCondition, Record, (std::string, Key) (List<ConditionType>, Condition) (List<std::string>, Value));
RECORD(TableData_Openconditiontype, Record, (ConditionType, Name) (std::string, Description) (bool, AmountEnable) (std::string, Icon));

// Files and their rows.
TABLE(OpenConditionChRoadmap, TableData_OpenCondition);
TABLE(OpenConditionChRoadmapClear, TableData_OpenCondition);
TABLE(OpenConditionCompanionPass, TableData_OpenCondition);
TABLE(OpenConditionCompanionProfile, TableData_OpenCondition);
TABLE(OpenConditionCompanionStory, TableData_OpenCondition);
TABLE(OpenConditionContentsUnlock, TableData_OpenCondition);
TABLE(OpenConditionDailyQuest, TableData_OpenCondition);
TABLE(OpenConditionDialog, TableData_OpenCondition);
TABLE(OpenConditionEventPassTest, TableData_OpenCondition);
TABLE(OpenConditionGuideQuest, TableData_OpenCondition);
TABLE(OpenConditionMainStory, TableData_OpenCondition);
TABLE(OpenConditionMonsterKillPass, TableData_OpenCondition);
TABLE(OpenConditionOpenCongratsDropEv, TableData_OpenCondition);
TABLE(OpenConditionPlayerGrowth, TableData_OpenCondition);
TABLE(OpenConditionPurchaseEvent, TableData_OpenCondition);
TABLE(OpenConditionQEBasicCategory, TableData_OpenCondition);
TABLE(OpenConditionQEBasicDetail, TableData_OpenCondition);
TABLE(OpenConditionQESimpleDetail, TableData_OpenCondition);
TABLE(OpenConditionRepeatQuest, TableData_OpenCondition);
TABLE(OpenConditionShopCategory, TableData_OpenCondition);
TABLE(OpenConditionStagePass_1, TableData_OpenCondition);
TABLE(OpenConditionStagePass_2, TableData_OpenCondition);
TABLE(OpenConditionSurpriseShop, TableData_OpenCondition);
TABLE(OpenConditionType, TableData_Openconditiontype);
TABLE(OpenConditionWeeklyQuest, TableData_OpenCondition);
TABLE(OpenConditonProfileIcon, TableData_OpenCondition);
TABLE(OpenConditonProfileIllust, TableData_OpenCondition);
}

using TableData::TableData_OpenCondition;
using TableData::TableData_Openconditiontype;
