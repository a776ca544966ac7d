#pragma once

// Passes on to Input what happened at the window since the last call. False once the player wants to close it.
bool ReadWindowEvents();

// Until the next frame. Whoever writes fast strikes several keys in one: only if the window is asked in between does anybody know
// how their order goes with the syllables that a method of writing makes of them.
void RestBetweenFrames(double _seconds);
