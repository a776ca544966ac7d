#pragma once
#include <string>

// Plays the trials and all floors of the dungeons with the accounts of a file (see content/make/accounts.py), each at the moment when
// a player should come there, and prints how it went for him and for one who is a quarter weaker. Every tenth fight is played
// again from its record; the last line is the same wherever fights go alike. False if one of those ended otherwise.
// An empty mode is all of them, stage 0 every player's.
bool PrintDifficulty(const std::string& _accounts, const std::string& _mode, int32_t _stage, int32_t _seeds);
