#pragma once
#include <cstdint>
#include <string>
#include <vector>

// Arabic and Hebrew names are read from right to left, also in the middle of an English line. Each letter has a level: an odd
// one is read to the left. Texts without such letters have no levels, and cost nothing.
std::vector<uint8_t> ReadingLevels(const std::u32string& _text);

// The places of a line's letters, from left to right as they are drawn.
std::vector<size_t> DrawingOrder(const std::vector<uint8_t>& _levels);
