#pragma once
#include "engine/scene/node.hpp"

// Puts a layout with its sample values into the middle layer, and below it what its screen opens over.
Ref<Node> ShowLayout(const std::string& _name);
void ShowNothing();
