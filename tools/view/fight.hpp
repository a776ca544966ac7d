#pragma once
#include <string>
#include <vector>

// The idle battle of a stage, as the player sees it:
//   view battle 1 --companions 1002,1003 --strength 3
//   view battle 1 --time 12 --shot fight.png
// False if the words ask for something else.
bool ViewBattle(const std::vector<std::string>& _words);
