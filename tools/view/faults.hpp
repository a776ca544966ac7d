#pragma once
#include <filesystem>

// Draws every layout, with all that is hidden in it, and prints what nobody has drawn or written. The file holds planted faults, a
// layout and what must be said about it in each line: whoever misses one finds nothing. False if there is any fault.
bool CheckLayouts(const std::filesystem::path& _planted);
