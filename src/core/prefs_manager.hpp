#pragma once
#include <cstdint>
#include <string>

// The one way to the preferences. A unique key belongs to the signed-in player: the player's id stands behind it, and the server
// where he has this id, unless it is the one beside the game.
namespace PrefsManager {
void SetServer(const std::string& _name);  // empty for the one beside the game
const std::string& ServerCode();           // stands behind what belongs to a server
std::string HashCode();                    // the player's id
void SetPlayer(int64_t _playerId);         // at login

int32_t GetInt(const std::string& _key, int32_t _default = 0, bool _isUnique = false);
float GetFloat(const std::string& _key, float _default = 0, bool _isUnique = false);
bool GetBool(const std::string& _key, bool _default = false, bool _isUnique = false);  // true for a stored 1 alone
std::string GetString(const std::string& _key, const std::string& _default = {}, bool _isUnique = false);

void SetInt(const std::string& _key, int32_t _value, bool _isUnique = false);
void SetFloat(const std::string& _key, float _value, bool _isUnique = false);
void SetBool(const std::string& _key, bool _value, bool _isUnique = false);
void SetString(const std::string& _key, const std::string& _value, bool _isUnique = false);

bool HasKey(const std::string& _key, bool _isUnique = false);
void DeleteKey(const std::string& _key, bool _isUnique = false);
void DeleteAll();
void Save();
}
