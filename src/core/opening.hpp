#pragma once
#include <cstdint>

// How the screen "OpeningPopup" tells its story: the first number it is opened with.
namespace Opening {
enum Manner : int32_t {
  Waits,    // to its end, which comes when what it covers is done
  MaySkip,  // until the player has seen enough
  Film,     // a chapter of the road, the second number, until whoever shows it closes it; not the way into the game
};
}
