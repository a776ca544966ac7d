#include "balance/index/table_manager.hpp"
#include "base/paths.hpp"
#include "bench.hpp"

namespace {
double LoadTables() {
  const Archive::Files files = Archive::ReadTables(Paths::Content() / "balance");
  return Microseconds(5, [&] { TableManager::Initialize(files); }) / 1000;
}
BENCH("tables: text to checked rows and indexes", "ms", 50, 5, LoadTables);
}
