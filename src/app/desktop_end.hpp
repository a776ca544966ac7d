#pragma once

// At the end of a session the display may go before the game, which would then end on the spot. Now _end runs, and the game goes on
// without a picture. May be called in the middle of anything that draws.
void HearDesktopEnd(void (*_end)());
