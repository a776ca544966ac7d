#pragma once
#include <functional>
#include <list>
#include <string>
#include <string_view>
#include <vector>

// Comma-separated values, record by record: quoted fields may hold commas, line ends and doubled quotes; empty lines do not
// count. The fields stay valid as long as the reader and its text.
class CsvReader {
 public:
  explicit CsvReader(std::string_view _text);         // without a byte-order mark, if it has one
  bool Next(std::vector<std::string_view>& _fields);  // false at the end; throws BadInput for a quote without its end

 private:
  std::string_view NextField();
  std::string_view m_rest;
  std::list<std::string> m_unquoted;
};

// The rows of a file as texts by column name, behind its header line and the line of types. A missing column is empty.
// Throws BadInput with file and row.
class CsvRow {
 public:
  std::string_view operator[](std::string_view _column) const;

 private:
  friend void ReadCsv(const std::string&, std::string_view, const std::function<void(const CsvRow&)>&);
  std::vector<std::string_view> m_header, m_fields;
};
void ReadCsv(const std::string& _file, std::string_view _text, const std::function<void(const CsvRow&)>& _see);
