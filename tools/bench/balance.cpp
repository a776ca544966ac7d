#include "balance/table_group.hpp"
#include "base/paths.hpp"
#include "bench.hpp"

namespace {
double LoadTables() {
  const Archive::Files files = Archive::ReadTables(Paths::Content() / "balance");
  return Microseconds(5, [&] { TableData::TableGroup tables(files); }) / 1000;
}
BENCH("tables: text to rows", "ms", 50, 5, LoadTables);
}
