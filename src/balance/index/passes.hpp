#pragma once
#include "balance/index/row_index.hpp"
#include "balance/pass_tables.hpp"

namespace TableManager::AdBuff {
const RowList<TableData_Adbuffshop>& GetAdBuffShopList();
RowPtr<TableData_Adbuffshop> GetAdBuffShopTable(int32_t _tableid);
const std::string& GetAdBuffSettingValue(AdBuffTableSettingType _type);
int32_t GetAdBuffSettingValueInt(AdBuffTableSettingType _type);
}

namespace TableManager::GamePass {
const RowList<TableData_Passgroup>& GetAllGroupList();
const RowList<TableData_Passbase>& GetAllBaseList();
const RowList<TableData_Passdetail>& GetAllDetailListWithBaseID(int32_t _baseID);
RowPtr<TableData_Passbase> FindBaseWithBaseID(int32_t _baseID);
RowPtr<TableData_Passgroup> FindGroupWithGroupID(int32_t _groupID);
RowPtr<TableData_Passdetail> FindDetailWithIDs(int32_t _baseID, int32_t _detailID);
}

namespace TableManager::SurpriseShop {
const RowList<TableData_Surpriseshop>& GetList();
RowPtr<TableData_Surpriseshop> FindSurpriseShopWithID(int32_t _id);
}

namespace TableManager::Hottime {
RowPtr<TableData_Hottimeicon> GetHotTimeIconWithContentsType(ContentsType _type);
}

namespace TableManager::PurchaseEvent {
RowPtr<TableData_Purchaseevent> FindPurchaseEvent(TableData::PurchaseEvent::EventType _eventType);  // the first of its kind
RowPtr<TableData_Purchaseevent> FindPurchaseEvent(int32_t _id);
RowPtr<TableData_Purchaseeventdetail> FindPurchaseEventDetail(TableData::PurchaseEvent::EventType _type, int32_t _count);
const RowList<TableData_Purchaseeventdetail>& FindAllPurchaseEventDetails(TableData::PurchaseEvent::EventType _type);
}
