#pragma once

namespace DataStorage::Manager {
void Init();  // the stored volumes and the texts of the stored language, at the start
}
