#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

// Tables and texts travel in zip archives with a password. It keeps nothing secret, since every copy of the game has it; it
// is a setting on both sides, and never logged.
namespace Archive {
inline constexpr const char* DefaultPassword = "k7Qw2mZr9TfXc4VbN8sLp3HdYg6JaEu5RtWo1CiKxM";

using Files = std::map<std::string, std::string, std::less<>>;  // name and content

// Throws BadInput for whatever is no whole archive of ours: torn, foreign, far too large, with another password or with a
// path in a name.
Files Unpack(std::string_view _bytes, const std::string& _password);
std::string Pack(const Files& _files, const std::string& _password);

Files ReadTables(const std::filesystem::path& _folder);  // the .csv files in it; throws FileError
}
