#pragma once
#include "balance/event_tables.hpp"
#include "balance/index/row_index.hpp"

namespace TableManager::Attendance {
RowPtr<TableData_Attendancecategory> FindCategoryWithID(int32_t _id);
RowPtr<TableData_Attendancedetail> FindDetailWithID(int32_t _id, int32_t _day);
const RowList<TableData_Attendancedetail>& FindDetailListWithID(int32_t _id);  // its days: their number is its length
}

namespace TableManager::Event {
const RowList<TableData_Eventlist>& GetAllEventList();
const RowList<TableData_Mainvieweventlist>& GetAllMainViewEventList();
RowPtr<TableData_Eventlist> FindEventListTableData(int32_t _id);
RowPtr<TableData_Mainvieweventlist> FindMainViewEventListTableData(int32_t _id);
}

namespace TableManager::RoadMap {
RowPtr<TableData_Chapterroadmap> FindChapterRoadMap(int32_t _id);
RowPtr<TableData_Chapterroadmapdetail> FindChapterRoadMapDetail(int32_t _chapter, int32_t _detail);
}
