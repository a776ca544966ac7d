#pragma once
#include <filesystem>
#include <string>
#include <string_view>

// Sends what LogError and LogInfo write to a file of its own, with the time; errors go to the terminal, too. Old files are
// kept for a while. Never log a token, a password or what signs a player in.
void OpenLog(const std::filesystem::path& _file);

// Parts of a line may come from others, and a terminal obeys what it is told by control characters. Further lines are set in, so that
// nobody can write one that looks like our own.
std::string WithoutControls(const std::string& _text, std::string_view _newLine = "\n    ");
