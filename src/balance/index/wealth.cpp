#include "balance/index/wealth.hpp"

#include "balance/index/index_step.hpp"

namespace {
struct WealthIndex {
  explicit WealthIndex(TableGroup& _tables) {
    auto& currencyRows = _tables[TableData::CurrencyDataTable];
    auto& ticketRows = _tables[TableData::AdmissionTicketDataTable];
    auto& shortcutRows = _tables[TableData::CurrencyShortcutTable];
    currencyRows.RemoveIf([](const TableData_Currencydata& _row) { return !_row.Enable; });
    ticketRows.RemoveIf([](const TableData_Admissionticketdata& _row) { return !_row.Enable; });
    currencies = RowIndex<TableData_Currencydata>(currencyRows, &TableData_Currencydata::Name);
    tickets = RowIndex<TableData_Admissionticketdata>(ticketRows, &TableData_Admissionticketdata::Name);
    ticketsByContents = RowIndex<TableData_Admissionticketdata>(ticketRows, &TableData_Admissionticketdata::ContentsType);
    shortcutRows.RemoveIf([this](const TableData_Currencyshortcut& _row) { return !IsKnown(_row.Name); });
    shortcuts = RowGroups<TableData_Currencyshortcut>(shortcutRows, &TableData_Currencyshortcut::Category);
    grades = RowIndex<TableData_Gradebasic>(_tables[TableData::GradeBasicTable], &TableData_Gradebasic::GradeType);
    elements = RowIndex<TableData_Elementbasic>(_tables[TableData::ElementBasicTable], &TableData_Elementbasic::ElementType);
    classes = RowIndex<TableData_Unitclassbasic>(_tables[TableData::UnitClassBasicTable], &TableData_Unitclassbasic::ClassType);
    boosters =
        RowIndex<TableData_Statusincreasebooster>(_tables[TableData::StatusIncreaseBoosterTable], &TableData_Statusincreasebooster::ID);
    tools = RowIndex<TableData_Toolitem>(_tables[TableData::ToolItemTable], &TableData_Toolitem::ID);
    boxes = RowIndex<TableData_Itembox>(_tables[TableData::ItemBoxTable], &TableData_Itembox::ID);
  }

  bool IsKnown(const std::string& _name) const {
    const std::optional<int32_t> currency = MembersOf(CurrencyType()).ValueOf(_name),
                                 ticket = MembersOf(AdmissionTicketType()).ValueOf(_name);
    return (currency && currencies.Find(*currency)) || (ticket && tickets.Find(*ticket));
  }

  RowIndex<TableData_Currencydata> currencies;
  RowIndex<TableData_Admissionticketdata> tickets, ticketsByContents;
  RowGroups<TableData_Currencyshortcut> shortcuts;
  RowIndex<TableData_Gradebasic> grades;
  RowIndex<TableData_Elementbasic> elements;
  RowIndex<TableData_Unitclassbasic> classes;
  RowIndex<TableData_Statusincreasebooster> boosters;
  RowIndex<TableData_Toolitem> tools;
  RowIndex<TableData_Itembox> boxes;
};
const IndexStep<WealthIndex> index("wealth");
}

namespace TableManager {
const RowList<TableData_Currencydata>& Wealth::GetCurrencyDataList() { return Tables()[TableData::CurrencyDataTable]; }
RowPtr<TableData_Currencydata> Wealth::GetCurrencyData(CurrencyType _eType) { return index->currencies.Find(_eType); }
RowPtr<TableData_Admissionticketdata> Wealth::GetAdmissionticketData(AdmissionTicketType _eType) { return index->tickets.Find(_eType); }
RowPtr<TableData_Admissionticketdata> Wealth::GetAdmissionticketDataWithContentsType(ContentsType _eType) {
  return index->ticketsByContents.Find(_eType);
}
int32_t Wealth::GetAdmissionTicketCount(AdmissionTicketType _eType) {
  const RowPtr<TableData_Admissionticketdata> ticket = GetAdmissionticketData(_eType);
  return ticket ? ticket->AdmissionTicketEnterCount : 0;
}
RowPtr<TableData_Gradebasic> Wealth::GetGradeBasic(GeneralGradeType _grade) { return index->grades.Find(_grade); }
RowPtr<TableData_Elementbasic> Wealth::GetElementBasic(ElementType _element) { return index->elements.Find(_element); }
RowPtr<TableData_Unitclassbasic> Wealth::GetUnitClassBasic(UnitClassType _class) { return index->classes.Find(_class); }
RowPtr<TableData_Statusincreasebooster> Wealth::GetStatusIncreaseBoosterWithID(int32_t _id) { return index->boosters.Find(_id); }
const RowList<TableData_Currencyshortcut>& Wealth::GetCurrencyShortcutList(CurrencyCategoryType _category) {
  return index->shortcuts.Find(_category);
}
RowPtr<TableData_Toolitem> Wealth::GetToolItemWithToolItemType(ToolItemType _type) { return index->tools.Find(_type); }
RowPtr<TableData_Itembox> Wealth::GetItemBoxWithID(int32_t _id) { return index->boxes.Find(_id); }
}
