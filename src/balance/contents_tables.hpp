#pragma once
#include "balance/enums.hpp"
#include "balance/table.hpp"

// The places of the game: modes and screens with what opens them, the menu, and the links that lead from one to another.
namespace TableData {
RECORD(TableData_Contenttype, Record,
  (int32_t, ID) (::ContentsType, ContentsType) (std::string, ContentsName) (std::string, ContentsDesc) (std::string, ContentsIcon)
  (bool, PresetEnable) (int32_t, PresetOrderIndex) (bool, RankEnable) (bool, RankRewardTimeHour) (int32_t, RankOrderIndex)
  (std::string, UseCurrency) (std::string, OpenKey) (std::string, UnlockLocalizeKey) (std::string, TipImage) (std::string, TipDesc)
  (LinkType, ShortCut));
RECORD(TableData_Mainmenucontents, Record,
  (int32_t, ID) (::MenuContentsType, MenuContentsType) (int32_t, Order) (std::string, PrefabName));
RECORD(TableData_Menucontentstype, Record,
  (int32_t, ID) (::MenuContentsType, MenuContentsType) (int32_t, Order) (bool, UseListView) (std::string, PrefabName));
RECORD(TableData_Linked, Record,
  (int32_t, ID) (::LinkType, LinkType) (std::string, UiName) (List<int32_t>, SubIndex) (std::string, OpenKey)
  (std::string, ConditionLocalize) (std::string, Name) (std::string, icon));

// Files and their rows.
TABLE(ContentType, TableData_Contenttype);
TABLE(MainMenuContents, TableData_Mainmenucontents);
TABLE(MenuContentsType, TableData_Menucontentstype);
TABLE(Linked, TableData_Linked);
}

using TableData::TableData_Contenttype;
using TableData::TableData_Linked;
using TableData::TableData_Mainmenucontents;
using TableData::TableData_Menucontentstype;
