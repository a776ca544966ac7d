#include "balance/index/row_index.hpp"

bool AnyRowIndex::TryAdd(int64_t _key, const void* _row) {
  if (!m_rows.emplace(_key, _row).second) return false;
  m_entries.emplace_back(_key, _row);
  return true;
}
void AnyRowIndex::Add(int64_t _key, const void* _row, const TypeInfo& _type) {
  if (TryAdd(_key, _row)) return;
  const FieldInfo& first = _type.fields[0];
  throw BadInput("two rows of " + _type.name + " have the same key; the second begins with " + ToText(first.type(), first.In(_row)));
}
const void* AnyRowIndex::FindRow(int64_t _key) const {
  const auto found = m_rows.find(_key);
  return found == m_rows.end() ? nullptr : found->second;
}

std::vector<int32_t> AnyRowGroups::Keys() const { return {m_keys.begin(), m_keys.end()}; }
TableData::AnyTable& AnyRowGroups::Group(int64_t _key) {
  const auto [group, isNew] = m_groups.try_emplace(_key);
  if (isNew) m_keys.push_back(_key);
  return group->second;
}
const TableData::AnyTable& AnyRowGroups::FindGroup(int64_t _key) const {
  static const TableData::AnyTable none;
  const auto found = m_groups.find(_key);
  return found == m_groups.end() ? none : found->second;
}
