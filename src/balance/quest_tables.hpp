#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "balance/wealth_value.hpp"

// Quests, quest events, and where the pointing finger leads.
namespace TableData {
RECORD(TableData_QuestBase, Record,
  (int32_t, Index) (std::string, QuestKey) (::QuestStepType, QuestStepType) (List<int32_t>, QuestRewardIDs) (LinkType, ShortCut)
  (std::string, Pointer) (bool, BacktoMain) (std::string, QuestNameLocalize));
RECORD(TableData_Questmenu, Record,
  (int32_t, index) (QuestListType, QuestMenuType) (std::string, QuestCategoryName) (std::string, QuestHeadName) (bool, QuestOverUI));
RECORD(TableData_Questpointer, Record,
  (std::string, Key) (int32_t, Step) (QuestEmphasisType, EmphasisObjectType) (int32_t, CursorRotationValue));
RECORD(TableData_Questeventbasic, Record, (int32_t, ID) (std::string, Name) (QuestEventType, Type) (bool, Enable));
RECORD(TableData_Questeventbasiccategory, Record,
  (int32_t, EventID) (int32_t, CategoryIndex) (std::string, Desc) (int32_t, Index) (std::string, ConditionKey));
RECORD(TableData_Questeventbasicdetail, Record,
  (int32_t, EventID) (int32_t, CategoryIndex) (int32_t, DetailIndex) (std::string, Desc) (std::string, ConditionKey)
  (WealthValue, Reward) (LinkType, ShortCut));
RECORD(TableData_Questeventcomplete_r, Record, (int32_t, EventID) (int32_t, CategoryIndex) (std::string, Desc) (WealthValue, Reward));

// Files and their rows.
TABLE(QuestDaily, TableData_QuestBase);
TABLE(QuestGuide, TableData_QuestBase);
TABLE(QuestMenu, TableData_Questmenu);
TABLE(QuestPointer, TableData_Questpointer);
TABLE(QuestRepeat, TableData_QuestBase);
TABLE(QuestWeekly, TableData_QuestBase);
TABLE(QuestEventBasic, TableData_Questeventbasic);
TABLE(QuestEventBasicCategory, TableData_Questeventbasiccategory);
TABLE(QuestEventBasicDetail, TableData_Questeventbasicdetail);
TABLE(QuestEventComplete_R, TableData_Questeventcomplete_r);
}

using TableData::TableData_QuestBase;
using TableData::TableData_Questeventbasic;
using TableData::TableData_Questeventbasiccategory;
using TableData::TableData_Questeventbasicdetail;
using TableData::TableData_Questeventcomplete_r;
using TableData::TableData_Questmenu;
using TableData::TableData_Questpointer;
