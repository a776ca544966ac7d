#include "balance/index/table_manager.hpp"
#include "base/paths.hpp"
#include "bench.hpp"

#include <malloc.h>

namespace {
double LoadTables() {
  const Archive::Files files = Archive::ReadTables(Paths::Content() / "balance");
  return Microseconds(5, [&] { TableManager::Initialize(files); }) / 1000;
}
double RowsInMemory() {
  const Archive::Files files = Archive::ReadTables(Paths::Content() / "balance");
  const size_t before = mallinfo2().uordblks;
  const TableGroup tables(files);
  return static_cast<double>(mallinfo2().uordblks - before) / 1e6;
}
BENCH("tables: memory of all rows", "MB", 0, 0, RowsInMemory);
BENCH("tables: text to checked rows and indexes", "ms", 50, 5, LoadTables);
}
