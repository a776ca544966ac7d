/*
 * Serves the content types, the menu with its entries, and the links between screens. Two separate
 * indexes stand behind it: ContentsIndex filters and sorts while it is built, so the list
 * functions return rows already in display order, and LinkIndex finds links by id or by type.
 */
#include "balance/index/contents.hpp"

#include "balance/index/index_step.hpp"

namespace {
struct ContentsIndex {
  explicit ContentsIndex(TableGroup& _tables)
      : byType(_tables[TableData::ContentTypeTable], &TableData_Contenttype::ContentsType),
        entries(_tables[TableData::MainMenuContentsTable], &TableData_Mainmenucontents::MenuContentsType) {
    // The two flags are independent, so one content type can land in both lists, in either one or
    // in neither. Each list then gets its own order column.
    for (const TableData_Contenttype& row : _tables[TableData::ContentTypeTable]) {
      if (row.PresetEnable) withPreset.Add(row);
      if (row.RankEnable) withRanking.Add(row);
    }
    withPreset.SortBy(&TableData_Contenttype::PresetOrderIndex);
    withRanking.SortBy(&TableData_Contenttype::RankOrderIndex);
    auto& menuRows = _tables[TableData::MenuContentsTypeTable];
    // Sorts the table itself, which is why GetMenuContentsTypeList can return it directly. The
    // index is made afterwards, from the rows in their final order.
    menuRows.SortBy(&TableData_Menucontentstype::Order);
    menus = RowIndex<TableData_Menucontentstype>(menuRows, &TableData_Menucontentstype::MenuContentsType);
    entries.SortBy(&TableData_Mainmenucontents::Order);
  }

  RowIndex<TableData_Contenttype> byType;
  RowList<TableData_Contenttype> withPreset, withRanking;
  RowIndex<TableData_Menucontentstype> menus;
  // The entries of the main menu, gathered by the menu they belong to and put in order by their
  // Order column.
  RowGroups<TableData_Mainmenucontents> entries;
};
const IndexStep<ContentsIndex> index("contents");

struct LinkIndex {
  explicit LinkIndex(TableGroup& _tables) : byId(_tables[TableData::LinkedTable], &TableData_Linked::ID) {
    // Several links may share a type. TryAdd leaves the first one in place, so the order of the
    // table decides which of them a search by type returns.
    for (const TableData_Linked& row : _tables[TableData::LinkedTable]) byType.TryAdd(RowKey(row.LinkType), row);
  }
  RowIndex<TableData_Linked> byId, byType;
};
const IndexStep<LinkIndex> links("links");
}

namespace TableManager {
// Holds content types of every kind in the order of the table, unlike the two filtered lists
// below.
const RowList<TableData_Contenttype>& Contents::GetContentsList() { return Tables()[TableData::ContentTypeTable]; }
const RowList<TableData_Contenttype>& Contents::GetContentsListToEnablePreset() { return index->withPreset; }
const RowList<TableData_Contenttype>& Contents::GetContentsListToEnableRanking() { return index->withRanking; }
RowPtr<TableData_Contenttype> Contents::GetContents(ContentsType _type) { return index->byType.Find(_type); }
const RowList<TableData_Menucontentstype>& Contents::GetMenuContentsTypeList() { return Tables()[TableData::MenuContentsTypeTable]; }
RowPtr<TableData_Menucontentstype> Contents::GetMenuContentsType(MenuContentsType _contents) { return index->menus.Find(_contents); }
const RowList<TableData_Mainmenucontents>& Contents::GetMainMenuContentsListToDics(MenuContentsType _contents) {
  return index->entries.Find(_contents);
}

const RowList<TableData_Linked>& Linked::GetLinkedList() { return Tables()[TableData::LinkedTable]; }
RowPtr<TableData_Linked> Linked::FindLinkedWithType(LinkType _type) { return links->byType.Find(_type); }
RowPtr<TableData_Linked> Linked::FindLinkedWithID(int32_t _id) { return links->byId.Find(_id); }
}
