#include "balance/index/quests.hpp"

#include "balance/index/index_step.hpp"

namespace {
struct QuestIndex {
  explicit QuestIndex(TableGroup& _tables)
      : menus(_tables[TableData::QuestMenuTable], &TableData_Questmenu::QuestMenuType),
        details(_tables[TableData::QuestEventBasicDetailTable], &TableData_Questeventbasicdetail::EventID,
                &TableData_Questeventbasicdetail::CategoryIndex, &TableData_Questeventbasicdetail::DetailIndex),
        categories(_tables[TableData::QuestEventBasicCategoryTable], &TableData_Questeventbasiccategory::EventID,
                   &TableData_Questeventbasiccategory::CategoryIndex),
        events(_tables[TableData::QuestEventBasicTable], &TableData_Questeventbasic::ID),
        completes(_tables[TableData::QuestEventComplete_RTable], &TableData_Questeventcomplete_r::EventID,
                  &TableData_Questeventcomplete_r::CategoryIndex) {
    const std::pair<QuestListType, TableData::TableKey<TableData_QuestBase>> lists[] = {
        {QuestListType::QuestDaily, TableData::QuestDailyTable},
        {QuestListType::QuestGuide, TableData::QuestGuideTable},
        {QuestListType::QuestRepeat, TableData::QuestRepeatTable},
        {QuestListType::QuestWeekly, TableData::QuestWeeklyTable}};
    for (const auto& [list, table] : lists) {
      for (const TableData_QuestBase& row : _tables[table]) {
        if (!byKey.emplace(row.QuestKey, &row).second) throw BadInput("two quests have the key " + row.QuestKey);
        listOf[row.QuestKey] = list;
        byList.Add(RowKey(list), row);
        all.Add(row);
      }
    }
  }

  std::unordered_map<std::string, const TableData_QuestBase*> byKey;
  std::unordered_map<std::string, QuestListType> listOf;
  RowGroups<TableData_QuestBase> byList;
  RowList<TableData_QuestBase> all;
  RowIndex<TableData_Questmenu> menus;
  RowIndex<TableData_Questeventbasicdetail> details;
  RowIndex<TableData_Questeventbasiccategory> categories;
  RowIndex<TableData_Questeventbasic> events;
  RowIndex<TableData_Questeventcomplete_r> completes;
};
const IndexStep<QuestIndex> index("quests");
}

namespace TableManager {
const RowList<TableData_Questmenu>& Quest::GetQuestMenuList() { return Tables()[TableData::QuestMenuTable]; }
RowPtr<TableData_Questmenu> Quest::GetQuestMenuWithType(QuestListType _listType) { return index->menus.Find(_listType); }
const RowList<TableData_QuestBase>& Quest::GetQuestBaseList() { return index->all; }
RowPtr<TableData_QuestBase> Quest::GetQuestBaseWithID(const std::string& _uniqueID) {
  const auto found = index->byKey.find(_uniqueID);
  return found == index->byKey.end() ? nullptr : found->second;
}
const RowList<TableData_QuestBase>& Quest::GetQuestTypeList(QuestListType _listType) { return index->byList.Find(_listType); }
QuestListType Quest::FindQuestListType(const std::string& _uniqueID) {
  const auto found = index->listOf.find(_uniqueID);
  return found == index->listOf.end() ? QuestListType::None : found->second;
}
RowList<TableData_Questpointer> Quest::GetQuestPointerList(const std::string& _uniqueID) {
  return Tables()[TableData::QuestPointerTable].Where([&](const TableData_Questpointer& _row) { return _row.Key == _uniqueID; });
}

const RowList<TableData_Questeventbasiccategory>& QuestEvent::GetCategoryList() {
  return Tables()[TableData::QuestEventBasicCategoryTable];
}
RowList<TableData_Questeventbasicdetail> QuestEvent::GetDetailList(int32_t _eventID, int32_t _categoryIndex) {
  return Tables()[TableData::QuestEventBasicDetailTable].Where(
      [&](const TableData_Questeventbasicdetail& _row) { return _row.EventID == _eventID && _row.CategoryIndex == _categoryIndex; });
}
RowPtr<TableData_Questeventbasicdetail> QuestEvent::GetDetail(int32_t _eventID, int32_t _categoryIndex, int32_t _detailIndex) {
  return index->details.Find(_eventID, _categoryIndex, _detailIndex);
}
RowPtr<TableData_Questeventbasiccategory> QuestEvent::GetCategory(int32_t _eventID, int32_t _categoryIndex) {
  return index->categories.Find(_eventID, _categoryIndex);
}
RowPtr<TableData_Questeventbasic> QuestEvent::GetBase(int32_t _eventID) { return index->events.Find(_eventID); }
RowPtr<TableData_Questeventcomplete_r> QuestEvent::GetComplete(int32_t _eventID, int32_t _categoryIndex) {
  return index->completes.Find(_eventID, _categoryIndex);
}
}
