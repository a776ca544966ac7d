#pragma once
#include "balance/table.hpp"
#include "base/object.hpp"

#include <unordered_map>

// What a look-up gives: a row of a table, or none. Using none throws NullReference; ask with if.
template <class Row>
class RowPtr {
 public:
  RowPtr(const Row* _row = nullptr) : m_row(_row) {}
  explicit operator bool() const { return m_row != nullptr; }
  const Row& operator*() const {
    if (!m_row) ThrowNullReference(typeid(Row));
    return *m_row;
  }
  const Row* operator->() const { return &**this; }
  const Row* Get() const { return m_row; }
  bool operator==(const RowPtr&) const = default;

 private:
  const Row* m_row;
};

// Rows of a table, all or some, in an order of their own.
template <class Row>
using RowList = TableData::Table<Row>;

// One number for one to three ids or enum members.
constexpr int64_t RowKey(auto _first) { return static_cast<int32_t>(_first); }
constexpr int64_t RowKey(auto _first, auto _second) { return static_cast<int64_t>(_first) << 32 | static_cast<uint32_t>(_second); }
constexpr int64_t RowKey(auto _first, auto _second, auto _third) {
  return static_cast<int64_t>(_first) << 48 | static_cast<int64_t>(_second) << 32 | static_cast<uint32_t>(_third);
}

class AnyRowIndex {
 public:
  size_t size() const { return m_entries.size(); }

 protected:
  bool TryAdd(int64_t _key, const void* _row);
  void Add(int64_t _key, const void* _row, const TypeInfo& _type);  // throws BadInput for a key that is there already
  const void* FindRow(int64_t _key) const;

  std::vector<std::pair<int64_t, const void*>> m_entries;  // in the order of the table
  std::unordered_map<int64_t, const void*> m_rows;
};

// Rows by a key of their own: RowIndex<TableData_Stage>(rows, &TableData_Stage::ID).
template <class Row>
class RowIndex : public AnyRowIndex {
 public:
  RowIndex() = default;
  template <class... Fields>
  explicit RowIndex(const TableData::Table<Row>& _rows, Fields... _key) {
    for (const Row& row : _rows) AnyRowIndex::Add(RowKey(row.*_key...), &row, TypeOf<Row>());
  }
  void Add(int64_t _key, const Row& _row) { AnyRowIndex::Add(_key, &_row, TypeOf<Row>()); }
  bool TryAdd(int64_t _key, const Row& _row) { return AnyRowIndex::TryAdd(_key, &_row); }

  template <class... Keys>
  RowPtr<Row> Find(Keys... _keys) const {
    return static_cast<const Row*>(FindRow(RowKey(_keys...)));
  }
  std::vector<int32_t> Keys() const {  // for keys of one number
    std::vector<int32_t> keys;
    for (const auto& [key, _] : m_entries) keys.push_back(static_cast<int32_t>(key));
    return keys;
  }
};

class AnyRowGroups {
 public:
  std::vector<int32_t> Keys() const;  // in the order in which they first occur

 protected:
  TableData::AnyTable& Group(int64_t _key);
  const TableData::AnyTable& FindGroup(int64_t _key) const;  // an empty one where there is none

  std::vector<int64_t> m_keys;
  std::unordered_map<int64_t, TableData::AnyTable> m_groups;
};

// Rows that share a key, each group in the order of the table.
template <class Row>
class RowGroups : public AnyRowGroups {
 public:
  RowGroups() = default;
  template <class... Fields>
  explicit RowGroups(const TableData::Table<Row>& _rows, Fields... _key) {
    for (const Row& row : _rows) Add(RowKey(row.*_key...), row);
  }
  void Add(int64_t _key, const Row& _row) { static_cast<TableData::Table<Row>&>(Group(_key)).Add(_row); }
  template <class Field>
  void SortBy(Field _field) {
    for (auto& [_, group] : m_groups) static_cast<TableData::Table<Row>&>(group).SortBy(_field);
  }
  template <class Field>
  void SortDownBy(Field _field) {
    for (auto& [_, group] : m_groups) static_cast<TableData::Table<Row>&>(group).SortDownBy(_field);
  }
  template <class... Keys>
  const TableData::Table<Row>& Find(Keys... _keys) const {
    return static_cast<const TableData::Table<Row>&>(FindGroup(RowKey(_keys...)));
  }
};
