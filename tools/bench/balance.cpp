#include "balance/table_group.hpp"
#include "base/file.hpp"
#include "base/paths.hpp"
#include "bench.hpp"

namespace {
double LoadTables() {
  Archive::Files files;
  for (const auto& entry : std::filesystem::directory_iterator(Paths::Content() / "balance")) files[entry.path().filename()] = ReadFile(entry.path());
  return Microseconds(5, [&] { TableData::TableGroup tables(files); }) / 1000;
}
BENCH("tables: text to rows", "ms", 50, 5, LoadTables);
}
