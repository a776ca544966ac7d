#pragma once
#include "balance/csv.hpp"
#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"

#include <gtest/gtest.h>

// The shipped tables, some of them replaced by a few rows of a test.
class Index : public testing::Test {
 protected:
  ~Index() override { TableManager::Initialize(ShippedTables()); }
  static void Use(const Archive::Files& _changed = {}) {
    Archive::Files files = ShippedTables();
    for (const auto& [name, rows] : _changed) files[name + ".csv"] = WithHeader(files[name + ".csv"], rows);
    TableManager::Initialize(files);
  }
  static std::string WithHeader(const std::string& _file, const std::string& _rows) {  // both header lines of the shipped file
    return _file.substr(0, _file.find('\n', _file.find('\n') + 1) + 1) + _rows;
  }
  // The first shipped row with some cells changed.
  static std::string Row(const std::string& _table, const std::map<std::string_view, std::string>& _cells) {
    CsvReader reader(ShippedTables().at(_table + ".csv"));
    std::vector<std::string_view> header, row;
    reader.Next(header);
    reader.Next(row);  // the line of types
    reader.Next(row);
    std::string line;
    for (size_t i = 0; i < header.size(); i++) {
      const auto changed = _cells.find(header[i]);
      line += (i ? ",\"" : "\"") + (changed == _cells.end() ? std::string(row[i]) : changed->second) + "\"";
    }
    return line + "\n";
  }
  static std::string ErrorOf(const Archive::Files& _changed) {
    try {
      Use(_changed);
      return "none";
    } catch (const BadInput& error) {
      return error.what();
    }
  }
};
