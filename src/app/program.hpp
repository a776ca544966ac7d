#pragma once
#include "app/client.hpp"

#include <functional>

// What the programs share that hold the whole game. "_play" gets the words of the command line and tells how the program ends;
// why it could not go on is said to the person who started it. --help prints the usage.
int RunProgram(char** _arguments, const std::string& _usage, const std::function<int(std::vector<std::string>)>& _play);

// Before there is a client: where the player's files lie, the log, reports of crashes. The arguments are those of "main".
void Begin(const Options& _options, char** _arguments);

// Frame after frame as the clock goes, until somebody ends it.
void PlayInRealTime(Client& _client, const std::function<bool()>& _isOver);
