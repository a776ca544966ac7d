#pragma once
#include <filesystem>

// Sends what LogError and LogInfo write to a file of its own, with the time; errors go to the terminal, too. Old files are
// kept for a while. Never log a token, a password or what signs a player in.
void OpenLog(const std::filesystem::path& _file);
