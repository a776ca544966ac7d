#pragma once
#include <string>

// What happened in the game, for its developers: a file beside the log, which never leaves this computer.
namespace EventFile {
void Write(const std::string& _event);

// What a crash report says about the player; never what signs them in.
void SetCrashNotes(const std::string& _notes);
const std::string& CrashNotes();
}
