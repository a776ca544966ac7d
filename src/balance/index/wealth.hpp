#pragma once
#include "balance/character_tables.hpp"
#include "balance/index/row_index.hpp"
#include "balance/wealth_tables.hpp"

// Only currencies and tickets that are switched on exist here.
namespace TableManager::Wealth {
const RowList<TableData_Currencydata>& GetCurrencyDataList();
RowPtr<TableData_Currencydata> GetCurrencyData(CurrencyType _eType);
RowPtr<TableData_Admissionticketdata> GetAdmissionticketData(AdmissionTicketType _eType);
RowPtr<TableData_Admissionticketdata> GetAdmissionticketDataWithContentsType(ContentsType _eType);
int32_t GetAdmissionTicketCount(AdmissionTicketType _eType);  // what one entry takes
RowPtr<TableData_Gradebasic> GetGradeBasic(GeneralGradeType _grade);
RowPtr<TableData_Elementbasic> GetElementBasic(ElementType _element);
RowPtr<TableData_Unitclassbasic> GetUnitClassBasic(UnitClassType _class);
RowPtr<TableData_Statusincreasebooster> GetStatusIncreaseBoosterWithID(int32_t _id);
const RowList<TableData_Currencyshortcut>& GetCurrencyShortcutList(CurrencyCategoryType _category);
RowPtr<TableData_Toolitem> GetToolItemWithToolItemType(ToolItemType _type);
RowPtr<TableData_Itembox> GetItemBoxWithID(int32_t _id);
}
