#pragma once
#include "base/record.hpp"

#include <array>

// A group of numbered columns: Numbered<8> SkillDetailN reads SkillDetail0 to SkillDetail7.
template <size_t count>
struct Numbered : std::array<int32_t, count> {};
template <size_t count>
struct Describe<Numbered<count>> {
  static TypeInfo Make() {
    TypeInfo type{.kind = TypeInfo::Custom, .name = "numbered columns"};
    type.count = count;
    return type;
  }
};

namespace TableData {
// Name and value: what most setting tables consist of.
RECORD(TableData_Setting, Record, (std::string, Name) (std::string, Value));
RECORD(TableData_KeySetting, Record, (std::string, Key) (std::string, Value));

// What a table needs to know of its rows.
struct RowType {
  const TypeInfo& (*type)();
  size_t size;
  void* (*make)(size_t count);
  void (*free)(void* rows);
};

// The rows of one table lie in one block that never changes. What indexes filter and sort is the list of them.
class AnyTable {
 public:
  AnyTable() = default;
  AnyTable(const RowType& _type, size_t _count);
  void* At(size_t _row) const { return m_rows[_row]; }
  size_t size() const { return m_rows.size(); }
  void Keep(size_t _count) { m_rows.resize(_count); }  // the first ones

 protected:
  void RemoveIf(const std::function<bool(const void*)>& _isUnwanted);
  void Sort(const std::function<bool(const void*, const void*)>& _isBefore);

  std::vector<void*> m_rows;
  std::shared_ptr<void> m_block;
};

template <class Row>
class Table : public AnyTable {
 public:
  struct Iterator {
    void* const* place;
    const Row& operator*() const { return *static_cast<const Row*>(*place); }
    Iterator& operator++() { return ++place, *this; }
    bool operator==(const Iterator&) const = default;
  };
  Iterator begin() const { return {m_rows.data()}; }
  Iterator end() const { return {m_rows.data() + m_rows.size()}; }
  const Row& operator[](size_t _row) const { return *static_cast<const Row*>(m_rows.at(_row)); }  // throws std::out_of_range
  bool empty() const { return m_rows.empty(); }

  void Add(const Row& _row) { m_rows.push_back(const_cast<Row*>(&_row)); }  // lists of rows that lie in another table
  Row& Edit(size_t _row) { return *static_cast<Row*>(m_rows.at(_row)); }    // only while the tables are being indexed
  void RemoveIf(const std::function<bool(const Row&)>& _isUnwanted) {
    AnyTable::RemoveIf([&](const void* _row) { return _isUnwanted(*static_cast<const Row*>(_row)); });
  }
  Table Where(const std::function<bool(const Row&)>& _isWanted) const {
    Table rows = *this;
    rows.RemoveIf([&](const Row& _row) { return !_isWanted(_row); });
    return rows;
  }
  // By a field or a function of the row; rows with equal keys keep their order.
  template <class Key>
  void SortBy(Key _key) {
    Sort([&](const void* _a, const void* _b) {
      return std::invoke(_key, *static_cast<const Row*>(_a)) < std::invoke(_key, *static_cast<const Row*>(_b));
    });
  }
  template <class Key>
  void SortDownBy(Key _key) {
    Sort([&](const void* _a, const void* _b) {
      return std::invoke(_key, *static_cast<const Row*>(_b)) < std::invoke(_key, *static_cast<const Row*>(_a));
    });
  }
};

// The file of a table and the type of its rows: tables[StageTable] gives the rows of Stage.csv.
struct AnyTableKey {
  const char* file;  // without ".csv"
  const RowType* rows;
};
template <class Row>
inline constexpr RowType RowTypeOf{&TypeOf<Row>, sizeof(Row), [](size_t _count) -> void* { return new Row[_count]; },
                                   [](void* _rows) { delete[] static_cast<Row*>(_rows); }};
template <class Row>
struct TableKey : AnyTableKey {
  constexpr explicit TableKey(const char* _file) : AnyTableKey{_file, &RowTypeOf<Row>} {}
};
#define TABLE(File, Row) inline constexpr TableKey<Row> File##Table(#File)
}

using TableData::TableData_KeySetting;
using TableData::TableData_Setting;
