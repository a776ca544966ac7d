#pragma once
#include <filesystem>
#include <map>
#include <string>
#include <string_view>

// Tables and texts travel in zip archives with a password. It keeps nothing secret, since every copy of the game has it.
namespace Archive {
inline constexpr const char* DefaultPassword = "k7Qw2mZr9TfXc4VbN8sLp3HdYg6JaEu5RtWo1CiKxM";

// For client and server alike: what archives.json among the settings says, else the built-in one. Never log it.
std::string Password();

using Files = std::map<std::string, std::string, std::less<>>;  // name and content

// Throws BadInput for whatever is no whole archive of ours: torn, foreign, far too large, with another password or with a
// path in a name.
Files Unpack(std::string_view _bytes, const std::string& _password);
std::string Pack(const Files& _files, const std::string& _password);

// Each packing gives other bytes and another digest, which would send every player back to the start. So the archive that is
// kept in this file stays as long as it holds the same; else it is made anew.
std::string PackOnce(const Files& _files, const std::string& _password, const std::filesystem::path& _kept);

// Tables travel with the 16 bytes of their digest behind them.
std::string WithDigest(std::string _archive);
struct Checked {
  std::string_view archive;
  std::string digest;  // in hexadecimal digits
};
Checked CheckDigest(std::string_view _reply);  // throws BadInput for a reply that is torn or too short

Files ReadTables(const std::filesystem::path& _folder);  // the .csv files in it; throws FileError

// From the folder of texts: those of a language, and the words that nobody may use. A language without texts has the English
// ones under its own name.
Files ReadTexts(const std::filesystem::path& _folder, const std::string& _language);
}
