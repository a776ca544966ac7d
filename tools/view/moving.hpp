#pragma once
#include <string>
#include <vector>

// Figures, effects and battlefields by themselves:
//   view figure comp_1002                             all its movements, twelve moments of each
//   view figure pc_skin02 run_1 --weapon weapon/05    one movement, large
//   view effect fx_hit                                all effects with this word in their names
//   view field Field_Meadow --at 14,-4                a battlefield, with the hero where the camera is
//   view sheets FOLDER                                a picture like the first for every figure that fights
// False if the words ask for something else.
bool ViewMoving(const std::vector<std::string>& _words);
