#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"
#include "balance/wealth_value.hpp"

// Passes, boosts for watching, surprise offers, purchase events and hot times.
namespace TableData {
RECORD(TableData_Adbuffshop, Record,
  (int32_t, ID) (WealthValue, Reward) (::PriceType, PriceType) (int32_t, PriceValue) (TableData::Shop::LimitType, LimitType)
  (int32_t, LimitCount));
RECORD(TableData_Passbase, Record,
  (int32_t, ID) (int32_t, Group) (std::string, ProductCode) (std::string, BGResource) (std::string, Name) (std::string, Decs)
  (std::string, ScoreName) (::PriceType, PriceType) (int32_t, PriceValue) (int32_t, Mileage) (TableData::Shop::LimitType, ResetType));
RECORD(TableData_Passdetail, Record,
  (int32_t, PassID) (int32_t, ID) (std::string, ConditionKey) (WealthValue, FreeReward) (WealthValue, PayReward));
RECORD(TableData_Passgroup, Record, (int32_t, ID) (std::string, Name) (std::string, Badge) (bool, Enable) (::PeriodType, PeriodType));
RECORD(TableData_Hottimeicon, Record, (int32_t, ID) (ContentsType, ContentType) (std::string, EnableIcon) (std::string, DisableIcon));
RECORD(TableData_Purchaseevent, Record,
  (int32_t, ID) (TableData::PurchaseEvent::EventType, EventType) (int32_t, MaxCount) (std::string, BGResource) (std::string, Icon)
  (std::string, IconName) (std::string, Name) (std::string, Decs) (bool, Enable) (LinkType, LInked));
RECORD(TableData_Purchaseeventdetail, Record,
  (int32_t, ID) (TableData::PurchaseEvent::EventType, EventType) (int32_t, EventCount) (List<WealthValue>, Reward));
RECORD(TableData_Surpriseshop, Record,
  (int32_t, ID) (std::string, ProductCode) (std::string, Name) (std::string, Decs) (std::string, ProductResource)
  (std::string, ShopRefundText) (std::string, ConditionKey) (int32_t, TimeLimit) (::PriceType, PriceType) (int32_t, PriceValue)
  (int32_t, Mileage) (List<WealthValue>, PostReward) (List<WealthValue>, DailyPostReward) (List<WealthValue>, DirectReward)
  (int32_t, DailyRewardCount));

// Files and their rows.
TABLE(ADBuffSetting, TableData_Setting);
TABLE(ADBuffShop, TableData_Adbuffshop);
TABLE(PassBase, TableData_Passbase);
TABLE(PassDetail, TableData_Passdetail);
TABLE(PassGroup, TableData_Passgroup);
TABLE(PassSetting, TableData_Setting);
TABLE(HotTimeIcon, TableData_Hottimeicon);
TABLE(PurchaseEvent, TableData_Purchaseevent);
TABLE(PurchaseEventDetail, TableData_Purchaseeventdetail);
TABLE(SurpriseShop, TableData_Surpriseshop);
}

using TableData::TableData_Adbuffshop;
using TableData::TableData_Hottimeicon;
using TableData::TableData_Passbase;
using TableData::TableData_Passdetail;
using TableData::TableData_Passgroup;
using TableData::TableData_Purchaseevent;
using TableData::TableData_Purchaseeventdetail;
using TableData::TableData_Surpriseshop;
