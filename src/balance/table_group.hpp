#pragma once
#include "balance/archive.hpp"
#include "balance/table.hpp"

namespace TableData {
// Where the cells of one column go.
struct TableColumn {
  std::string name;
  const TypeInfo* type;
  size_t offset;
};
std::vector<TableColumn> ColumnsOf(const RowType& _rows);

// All tables of the game, read at once. Asking for the rows of one: tables[StageTable].
class TableGroup {
 public:
  // Throws BadInput with file, row, column and cell at the first fault. A missing column reads as empty cells.
  explicit TableGroup(const Archive::Files& _files);

  // Notes every fault instead, unknown and missing columns too, and goes on.
  TableGroup(const Archive::Files& _files, std::vector<std::string>& _faults);

  template <class Row>
  Table<Row>& operator[](const TableKey<Row>& _table) {
    return static_cast<Table<Row>&>(Find(_table.file));
  }
  template <class Row>
  const Table<Row>& operator[](const TableKey<Row>& _table) const {
    return const_cast<TableGroup&>(*this)[_table];
  }

  static std::vector<AnyTableKey> Keys();  // in the order in which they are read
  AnyTable& Find(std::string_view _file);

 private:
  std::map<std::string_view, AnyTable> m_tables;
};
}
using TableData::TableGroup;
