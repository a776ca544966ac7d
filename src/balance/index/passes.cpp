#include "balance/index/passes.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/settings.hpp"

namespace {
struct PassIndex {
  explicit PassIndex(TableGroup& _tables)
      : adBuffSettings(_tables[TableData::ADBuffSettingTable]),
        adBuffs(_tables[TableData::ADBuffShopTable], &TableData_Adbuffshop::ID),
        bases(_tables[TableData::PassBaseTable], &TableData_Passbase::ID),
        groups(_tables[TableData::PassGroupTable], &TableData_Passgroup::ID),
        details(_tables[TableData::PassDetailTable], &TableData_Passdetail::PassID, &TableData_Passdetail::ID),
        detailLists(_tables[TableData::PassDetailTable], &TableData_Passdetail::PassID),
        surprises(_tables[TableData::SurpriseShopTable], &TableData_Surpriseshop::ID),
        hotTimes(_tables[TableData::HotTimeIconTable], &TableData_Hottimeicon::ContentType),
        events(_tables[TableData::PurchaseEventTable], &TableData_Purchaseevent::ID),
        eventDetails(_tables[TableData::PurchaseEventDetailTable], &TableData_Purchaseeventdetail::EventType,
                     &TableData_Purchaseeventdetail::EventCount),
        eventLists(_tables[TableData::PurchaseEventDetailTable], &TableData_Purchaseeventdetail::EventType) {}

  Settings<AdBuffTableSettingType> adBuffSettings;
  RowIndex<TableData_Adbuffshop> adBuffs;
  RowIndex<TableData_Passbase> bases;
  RowIndex<TableData_Passgroup> groups;
  RowIndex<TableData_Passdetail> details;
  RowGroups<TableData_Passdetail> detailLists;
  RowIndex<TableData_Surpriseshop> surprises;
  RowIndex<TableData_Hottimeicon> hotTimes;
  RowIndex<TableData_Purchaseevent> events;
  RowIndex<TableData_Purchaseeventdetail> eventDetails;
  RowGroups<TableData_Purchaseeventdetail> eventLists;
};
const IndexStep<PassIndex> index("passes");
}

namespace TableManager {
const RowList<TableData_Adbuffshop>& AdBuff::GetAdBuffShopList() { return Tables()[TableData::ADBuffShopTable]; }
RowPtr<TableData_Adbuffshop> AdBuff::GetAdBuffShopTable(int32_t _tableid) { return index->adBuffs.Find(_tableid); }
const std::string& AdBuff::GetAdBuffSettingValue(AdBuffTableSettingType _type) { return index->adBuffSettings.Text(_type); }
int32_t AdBuff::GetAdBuffSettingValueInt(AdBuffTableSettingType _type) { return index->adBuffSettings.Int(_type); }

const RowList<TableData_Passgroup>& GamePass::GetAllGroupList() { return Tables()[TableData::PassGroupTable]; }
const RowList<TableData_Passbase>& GamePass::GetAllBaseList() { return Tables()[TableData::PassBaseTable]; }
const RowList<TableData_Passdetail>& GamePass::GetAllDetailListWithBaseID(int32_t _baseID) { return index->detailLists.Find(_baseID); }
RowPtr<TableData_Passbase> GamePass::FindBaseWithBaseID(int32_t _baseID) { return index->bases.Find(_baseID); }
RowPtr<TableData_Passgroup> GamePass::FindGroupWithGroupID(int32_t _groupID) { return index->groups.Find(_groupID); }
RowPtr<TableData_Passdetail> GamePass::FindDetailWithIDs(int32_t _baseID, int32_t _detailID) {
  return index->details.Find(_baseID, _detailID);
}

const RowList<TableData_Surpriseshop>& SurpriseShop::GetList() { return Tables()[TableData::SurpriseShopTable]; }
RowPtr<TableData_Surpriseshop> SurpriseShop::FindSurpriseShopWithID(int32_t _id) { return index->surprises.Find(_id); }

RowPtr<TableData_Hottimeicon> Hottime::GetHotTimeIconWithContentsType(ContentsType _type) { return index->hotTimes.Find(_type); }

RowPtr<TableData_Purchaseevent> PurchaseEvent::FindPurchaseEvent(TableData::PurchaseEvent::EventType _eventType) {
  for (const TableData_Purchaseevent& row : Tables()[TableData::PurchaseEventTable])
    if (row.EventType == _eventType) return &row;
  return {};
}
RowPtr<TableData_Purchaseevent> PurchaseEvent::FindPurchaseEvent(int32_t _id) { return index->events.Find(_id); }
RowPtr<TableData_Purchaseeventdetail> PurchaseEvent::FindPurchaseEventDetail(TableData::PurchaseEvent::EventType _type, int32_t _count) {
  return index->eventDetails.Find(_type, _count);
}
const RowList<TableData_Purchaseeventdetail>& PurchaseEvent::FindAllPurchaseEventDetails(TableData::PurchaseEvent::EventType _type) {
  return index->eventLists.Find(_type);
}
}
