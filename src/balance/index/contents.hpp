/*
 * Declares access to content types, menus and links. Single rows come as a RowPtr to be tested
 * before use.
 */
#pragma once
#include "balance/contents_tables.hpp"
#include "balance/index/row_index.hpp"

namespace TableManager::Contents {
const RowList<TableData_Contenttype>& GetContentsList();
// Sorted by PresetOrderIndex, whereas the ranking list follows RankOrderIndex, so a place in one
// means nothing in the other.
const RowList<TableData_Contenttype>& GetContentsListToEnablePreset();
const RowList<TableData_Contenttype>& GetContentsListToEnableRanking();
RowPtr<TableData_Contenttype> GetContents(ContentsType _type);
const RowList<TableData_Menucontentstype>& GetMenuContentsTypeList();  // in the order of the menu
RowPtr<TableData_Menucontentstype> GetMenuContentsType(MenuContentsType _contents);
// The entries of one menu, by their Order.
const RowList<TableData_Mainmenucontents>& GetMainMenuContentsListToDics(MenuContentsType _contents);
}

namespace TableManager::Linked {
const RowList<TableData_Linked>& GetLinkedList();
RowPtr<TableData_Linked> FindLinkedWithType(LinkType _type);  // the first of them
RowPtr<TableData_Linked> FindLinkedWithID(int32_t _id);
}
