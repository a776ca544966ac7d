#pragma once
#include "balance/archive.hpp"

#include <string>
#include <vector>

namespace TableData {
// What designers write and the game reads, file by file.
struct Content {
  static Content Shipped();
  Archive::Files tables;     // balance/Stage.csv
  Archive::Files texts;      // text/LangEN.csv
  Archive::Files timelines;  // timelines/3.bytes
};

// Everything that is wrong with it, each with its place: what the game would refuse to start with, and what it would load and
// stumble over later. Of what only the indexes find, the first.
std::vector<std::string> FindFaults(const Content& _content);
}
