#pragma once
#include "balance/index/row_index.hpp"
#include "balance/quest_tables.hpp"

namespace TableManager::Quest {
const RowList<TableData_Questmenu>& GetQuestMenuList();
RowPtr<TableData_Questmenu> GetQuestMenuWithType(QuestListType _listType);
const RowList<TableData_QuestBase>& GetQuestBaseList();  // daily, guide, repeat, weekly
RowPtr<TableData_QuestBase> GetQuestBaseWithID(const std::string& _uniqueID);
const RowList<TableData_QuestBase>& GetQuestTypeList(QuestListType _listType);
QuestListType FindQuestListType(const std::string& _uniqueID);                      // the list that has it, or None
RowList<TableData_Questpointer> GetQuestPointerList(const std::string& _uniqueID);  // where the finger points, step by step
}

namespace TableManager::QuestEvent {
const RowList<TableData_Questeventbasiccategory>& GetCategoryList();
RowList<TableData_Questeventbasicdetail> GetDetailList(int32_t _eventID, int32_t _categoryIndex);
RowPtr<TableData_Questeventbasicdetail> GetDetail(int32_t _eventID, int32_t _categoryIndex, int32_t _detailIndex);
RowPtr<TableData_Questeventbasiccategory> GetCategory(int32_t _eventID, int32_t _categoryIndex);
RowPtr<TableData_Questeventbasic> GetBase(int32_t _eventID);
RowPtr<TableData_Questeventcomplete_r> GetComplete(int32_t _eventID, int32_t _categoryIndex);
}
