#pragma once
#include <filesystem>
#include <string>
#include <vector>

// Draws the named screens, or all that tests/pictures has, beside their pictures there: a file for each pair, what we draw now on
// the left. Prints how far they differ, the worst first.
void DrawPairs(const std::filesystem::path& _folder, std::vector<std::string> _names);

// Compares parts of screens with those pictures: the file names a screen and a place in each line. Every line must also notice
// a button moved by 2 units. False if one fails; prints all.
bool ComparePanels(const std::filesystem::path& _file);
