#pragma once
#include <filesystem>
#include <string_view>

// Where files belong, as people expect it on a desktop. UseFolder puts everything below one folder instead: for tests, for
// several players on one computer, for a game on a stick.
namespace Paths {
void UseFolder(const std::filesystem::path& _folder);
std::filesystem::path Config();   // settings and preferences
std::filesystem::path Data();     // what a player must not lose: sign-in, a server's players
std::filesystem::path State();    // logs
std::filesystem::path Cache();    // downloads: may be deleted at any time
std::filesystem::path Program();  // the folder of the running program

// Beside an installed program; in a checkout its own folder.
std::filesystem::path Content();  // as people edit it
std::filesystem::path Packed();   // as the build packs it for the game

// For names from outside that become paths: plain letters, no way out of the folder, nothing hidden.
bool IsInside(std::string_view _relative);
}
