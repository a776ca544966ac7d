#pragma once
#include <string>
#include <vector>

// Figures, effects and battlefields by themselves. False if the words ask for something else.
bool ViewMoving(const std::vector<std::string>& _words);
