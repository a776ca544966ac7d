#include "balance/index/events.hpp"

#include "balance/index/index_step.hpp"

namespace {
struct EventIndex {
  explicit EventIndex(TableGroup& _tables)
      : boards(_tables[TableData::AttendanceCategoryTable], &TableData_Attendancecategory::ID),
        days(_tables[TableData::AttendanceDetailTable], &TableData_Attendancedetail::AttendanceID, &TableData_Attendancedetail::Day),
        dayLists(_tables[TableData::AttendanceDetailTable], &TableData_Attendancedetail::AttendanceID),
        banners(_tables[TableData::EventListTable], &TableData_Eventlist::ID),
        icons(_tables[TableData::MainViewEventListTable], &TableData_Mainvieweventlist::ID),
        chapters(_tables[TableData::ChapterRoadmapTable], &TableData_Chapterroadmap::ID),
        steps(_tables[TableData::ChapterRoadmapDetailTable], &TableData_Chapterroadmapdetail::Chapter,
              &TableData_Chapterroadmapdetail::Step) {}

  RowIndex<TableData_Attendancecategory> boards;
  RowIndex<TableData_Attendancedetail> days;
  RowGroups<TableData_Attendancedetail> dayLists;
  RowIndex<TableData_Eventlist> banners;
  RowIndex<TableData_Mainvieweventlist> icons;
  RowIndex<TableData_Chapterroadmap> chapters;
  RowIndex<TableData_Chapterroadmapdetail> steps;
};
const IndexStep<EventIndex> index("events");
}

namespace TableManager {
RowPtr<TableData_Attendancecategory> Attendance::FindCategoryWithID(int32_t _id) { return index->boards.Find(_id); }
RowPtr<TableData_Attendancedetail> Attendance::FindDetailWithID(int32_t _id, int32_t _day) { return index->days.Find(_id, _day); }
const RowList<TableData_Attendancedetail>& Attendance::FindDetailListWithID(int32_t _id) { return index->dayLists.Find(_id); }

const RowList<TableData_Eventlist>& Event::GetAllEventList() { return Tables()[TableData::EventListTable]; }
const RowList<TableData_Mainvieweventlist>& Event::GetAllMainViewEventList() { return Tables()[TableData::MainViewEventListTable]; }
RowPtr<TableData_Eventlist> Event::FindEventListTableData(int32_t _id) { return index->banners.Find(_id); }
RowPtr<TableData_Mainvieweventlist> Event::FindMainViewEventListTableData(int32_t _id) { return index->icons.Find(_id); }

RowPtr<TableData_Chapterroadmap> RoadMap::FindChapterRoadMap(int32_t _id) { return index->chapters.Find(_id); }
RowPtr<TableData_Chapterroadmapdetail> RoadMap::FindChapterRoadMapDetail(int32_t _chapter, int32_t _detail) {
  return index->steps.Find(_chapter, _detail);
}
}
