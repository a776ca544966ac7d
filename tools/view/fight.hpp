#pragma once
#include <string>
#include <vector>

// A battle that plays itself, or one skill over and over. False if the words ask for something else.
bool ViewBattle(const std::vector<std::string>& _words);
