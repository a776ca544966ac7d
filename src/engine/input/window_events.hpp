#pragma once

// Passes on to Input what happened at the window since the last call. False once the player wants to close it.
bool ReadWindowEvents();
