#pragma once
#include "balance/enums.hpp"
#include "base/list.hpp"

#include <string>

// Ways from one screen to another: a quest's shortcut, an event's icon, a notice. A link leads to the main interface and at most
// one screen above it.
namespace LinkedManager {
void Linked(LinkType _type);  // tells what is missing when it is locked, and leaves everything as it was
void Linked(int32_t _id);
void LinkDirect(const std::string& _name, const List<int32_t>& _subIndex);  // above whatever is open, locked or not
}
