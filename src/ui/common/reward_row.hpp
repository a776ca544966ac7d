#pragma once
#include "balance/wealth_value.hpp"
#include "base/list.hpp"
#include "engine/scene/node.hpp"

// Fills a row or grid of a layout with slots for these rewards. Slots that it holds already are used again, so that items of
// lists may call this whenever they show another entry.
void ShowRewardSlots(Node& _parent, const List<WealthValue>& _rewards);
