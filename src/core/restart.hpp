#pragma once

// Ends everything that a session of the game has made: the managers of data, then those of the scene. What is asked for
// afterwards comes into being anew. Preferences and the constants of the build stay.
void ReleaseManagers();
