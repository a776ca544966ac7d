#pragma once
#include <filesystem>
#include <string>
#include <vector>

// Draws the named screens, or all, beside the pictures that were made with their layouts: a file for each pair, what we draw on
// the left. Prints how far they differ, the worst first.
void DrawPairs(const std::filesystem::path& _folder, std::vector<std::string> _names);
