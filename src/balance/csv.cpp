#include "balance/csv.hpp"

#include "base/errors.hpp"

#include <algorithm>

CsvReader::CsvReader(std::string_view _text) : m_rest(_text) {
  if (m_rest.starts_with("\xEF\xBB\xBF")) m_rest.remove_prefix(3);
}

bool CsvReader::Next(std::vector<std::string_view>& _fields) {
  _fields.clear();
  const size_t first = m_rest.find_first_not_of("\r\n");
  if (first == m_rest.npos) return false;
  m_rest.remove_prefix(first);
  for (;;) {
    _fields.push_back(NextField());
    if (m_rest.empty() || m_rest.front() != ',') return true;
    m_rest.remove_prefix(1);
  }
}

std::string_view CsvReader::NextField() {
  if (!m_rest.starts_with('"')) {
    const std::string_view field = m_rest.substr(0, m_rest.find_first_of(",\r\n"));
    m_rest.remove_prefix(field.size());
    return field;
  }
  std::string text;
  for (m_rest.remove_prefix(1);;) {
    const size_t quote = m_rest.find('"');
    if (quote == m_rest.npos) throw BadInput("a quote without its end");
    text += m_rest.substr(0, quote);
    m_rest.remove_prefix(quote + 1);
    if (!m_rest.starts_with('"')) break;
    text += '"';
    m_rest.remove_prefix(1);
  }
  const size_t end = std::min(m_rest.find_first_of(",\r\n"), m_rest.size());
  text += m_rest.substr(0, end);  // letters behind the closing quote still belong to the field
  m_rest.remove_prefix(end);
  return m_unquoted.emplace_back(std::move(text));
}

std::string_view CsvRow::operator[](std::string_view _column) const {
  const auto found = std::find(m_header.begin(), m_header.end(), _column);
  return found == m_header.end() ? std::string_view() : m_fields[static_cast<size_t>(found - m_header.begin())];
}

void ReadCsv(const std::string& _file, std::string_view _text, const std::function<void(const CsvRow&)>& _see) {
  CsvReader reader(_text);
  CsvRow row;
  if (!reader.Next(row.m_header)) throw BadInput(_file + " header read failed");
  reader.Next(row.m_fields);  // the line of types
  for (int number = 1; reader.Next(row.m_fields); number++) {
    if (row.m_fields.size() < row.m_header.size()) throw BadInput(_file + ":" + std::to_string(number) + " row read failed");
    _see(row);
  }
}
