#pragma once
#include <cstdint>

// How the screen "OpeningPopup" tells its story: the first number it is opened with.
namespace Opening {
enum Manner : int32_t {
  Waits,    // to its end, which comes when what it covers is done
  MaySkip,  // until the player has seen enough
  Film,     // until whoever shows it closes it; it does not count as the way into the game
};
}
