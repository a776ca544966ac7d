#pragma once
#include "engine/scene/node.hpp"

// Calls "OnExit" or "OnClick(true)", as layouts write it, on the nearest component that has this method, from the node itself
// upward. What goes wrong is logged.
void CallNearest(Node& _from, const std::string& _call);
