#pragma once
#include <cstdint>

namespace DefineBuildVersion {
constexpr int32_t ClientVersion = 1202;
constexpr const char* GameVersion = "1.2.2";
}
