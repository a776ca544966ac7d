#pragma once
#include <string>
#include <vector>

// Starts a program that goes on by itself, also when the game ends. No shell reads its arguments. False if there is none of
// that name.
bool StartProgram(std::vector<std::string> _words);
