#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "balance/wealth_value.hpp"

// What players own and spend besides equipment, skills and companions; icons and frames of the grades.
namespace TableData {
RECORD(TableData_Admissionticketdata, Record,
  (AdmissionTicketType, Name) (::ContentsType, ContentsType) (int32_t, AdmissionTicketEnterCount) (std::string, Desc)
  (GeneralGradeType, Grade) (std::string, Icon) (std::string, IconSmall) (DurationType, TicketChargeCycle) (int32_t, TicketChargeCount)
  (int32_t, TicketChargeMaxCount) (bool, Enable));
RECORD(TableData_Currencydata, Record,
  (CurrencyType, Name) (TableData::Common::LimitType, Limited) (bool, Measure) (std::string, Desc) (List<int32_t>, DropPool)
  (GeneralGradeType, Grade) (std::string, Icon) (std::string, IconSmall) (int64_t, MaxValue) (bool, Enable));
RECORD(TableData_Currencyshortcut, Record,
  (CurrencyCategoryType, Category) (std::string, Name) (List<LinkType>, GainLinked) (LinkType, Shortcut));
RECORD(TableData_Gradebasic, Record,
  (GeneralGradeType, GradeType) (std::string, Icon) (std::string, BigIcon) (std::string, Background) (std::string, Frame)
  (std::string, SkillFrame));
RECORD(TableData_Itembox, Record,
  (int32_t, ID) (std::string, Name) (std::string, Desc) (std::string, Icon) (std::string, IconSmall) (GeneralGradeType, Grade)
  (List<WealthValue>, RewardList));
RECORD(TableData_Statusincreasebooster, Record,
  (int32_t, ID) (std::string, Name) (std::string, Desc) (GeneralGradeType, Grade) (std::string, DisableIcon) (std::string, ActiveIcon)
  (std::string, ActiveIconSmall) (::StatusType, StatusType) (double, StatusValue) (std::string, AnalyticsKey));
RECORD(TableData_Toolitem, Record,
  (ToolItemType, ID) (std::string, Name) (std::string, Desc) (std::string, Icon) (std::string, IconSmall) (GeneralGradeType, Grade));

// Files and their rows.
TABLE(AdmissionTicketData, TableData_Admissionticketdata);
TABLE(CurrencyData, TableData_Currencydata);
TABLE(CurrencyShortcut, TableData_Currencyshortcut);
TABLE(GradeBasic, TableData_Gradebasic);
TABLE(ItemBox, TableData_Itembox);
TABLE(StatusIncreaseBooster, TableData_Statusincreasebooster);
TABLE(ToolItem, TableData_Toolitem);
}

using TableData::TableData_Admissionticketdata;
using TableData::TableData_Currencydata;
using TableData::TableData_Currencyshortcut;
using TableData::TableData_Gradebasic;
using TableData::TableData_Itembox;
using TableData::TableData_Statusincreasebooster;
using TableData::TableData_Toolitem;
