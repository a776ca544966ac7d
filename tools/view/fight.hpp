#pragma once
#include <string>
#include <vector>

// A battle that plays itself, as the player sees it:
//   view battle 1 --companions 1002,1003 --strength 3
//   view battle 1 --mode BossBattle
//   view battle 1 --time 12 --shot fight.png
//   view battle 1 --time 12 --aim 2 --shot aim.png    while the button of the second skill is held
// One skill over and over, for those who shape effects:
//   view skill 9 --speed 0.3
// False if the words ask for something else.
bool ViewBattle(const std::vector<std::string>& _words);
