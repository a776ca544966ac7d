#pragma once
#include "engine/ui/layouts.hpp"

// Fills a drawn layout with its sample values, as its class will do with real ones.
void ShowSamples(NodeLayout& _element, int _row = 0);

// What is left of a finished layout without the classes of its screen: enough to be looked at.
void LeaveClassesOut(NodeLayout& _element);
