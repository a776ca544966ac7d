#include "balance/table.hpp"

#include <algorithm>

using TableData::AnyTable;

AnyTable::AnyTable(const RowType& _type, size_t _count) : m_rows(_count), m_block(_type.make(_count), _type.free) {
  for (size_t row = 0; row < _count; row++) m_rows[row] = static_cast<char*>(m_block.get()) + row * _type.size;
}
void AnyTable::RemoveIf(const std::function<bool(const void*)>& _isUnwanted) { std::erase_if(m_rows, _isUnwanted); }
void AnyTable::Sort(const std::function<bool(const void*, const void*)>& _isBefore) {
  std::stable_sort(m_rows.begin(), m_rows.end(), _isBefore);
}
