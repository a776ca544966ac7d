#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "balance/wealth_value.hpp"

// Attendance, banners, event icons and the road map.
namespace TableData {
RECORD(TableData_Attendancecategory, Record,
  (int32_t, ID) (std::string, Name) (std::string, Desc) (int32_t, UnlockCash) (std::string, PrefabName) (bool, Enable)
  (DurationType, ResetType) (bool, AutoTake) (bool, AllTakeHide));
RECORD(TableData_Attendancedetail, Record, (int32_t, AttendanceID) (int32_t, Day) (WealthValue, Reward));
RECORD(TableData_Chapterroadmap, Record,
  (int32_t, ID) (std::string, ChapterResource) (std::string, ClearCondition) (List<int32_t>, ClearReward));
RECORD(TableData_Chapterroadmapdetail, Record, (int32_t, Chapter) (int32_t, Step) (std::string, Condition) (List<int32_t>, Reward));
RECORD(TableData_Eventlist, Record,
  (int32_t, ID) (::PeriodType, PeriodType) (std::string, EventType) (int32_t, EventID) (std::string, BannerPrefabName)
  (int32_t, ShortCut) (std::string, RedDotComponent) (List<std::string>, RedDotParams));
RECORD(TableData_Mainvieweventlist, Record,
  (int32_t, ID) (TableData::Event::EventType, EventType) (::PeriodType, PeriodType) (int32_t, UniqueID) (std::string, TitleName)
  (std::string, Icon) (int32_t, ShortCut) (std::string, RedDotComponent) (List<std::string>, RedDotParams));

// Files and their rows.
TABLE(AttendanceCategory, TableData_Attendancecategory);
TABLE(AttendanceDetail, TableData_Attendancedetail);
TABLE(ChapterRoadmap, TableData_Chapterroadmap);
TABLE(ChapterRoadmapDetail, TableData_Chapterroadmapdetail);
TABLE(EventList, TableData_Eventlist);
TABLE(MainViewEventList, TableData_Mainvieweventlist);
}

using TableData::TableData_Attendancecategory;
using TableData::TableData_Attendancedetail;
using TableData::TableData_Chapterroadmap;
using TableData::TableData_Chapterroadmapdetail;
using TableData::TableData_Eventlist;
using TableData::TableData_Mainvieweventlist;
