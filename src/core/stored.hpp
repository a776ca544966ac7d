#pragma once
#include "core/prefs_manager.hpp"

#include <type_traits>

// A value that outlives the program. Writing makes it durable at once.
template <class T>
struct Stored {
  const char* key;
  T preset;
  bool isOfPlayer = false;  // another one for each account

  T Read() const {
    if constexpr (std::is_same_v<T, bool>) return PrefsManager::GetBool(key, preset, isOfPlayer);
    else if constexpr (std::is_same_v<T, float>) return PrefsManager::GetFloat(key, preset, isOfPlayer);
    else return static_cast<T>(PrefsManager::GetInt(key, static_cast<int32_t>(preset), isOfPlayer));
  }
  void Write(T _value) const {
    if constexpr (std::is_same_v<T, bool>) PrefsManager::SetBool(key, _value, isOfPlayer);
    else if constexpr (std::is_same_v<T, float>) PrefsManager::SetFloat(key, _value, isOfPlayer);
    else PrefsManager::SetInt(key, static_cast<int32_t>(_value), isOfPlayer);
    PrefsManager::Save();
  }
};

// One with the two functions that are all of it for others:
//   STORED(LoadDamageView, SaveDamageView, bool, "OPTION_DAMAGE_VIEW", true);
#define STORED(load, save, type, ...)                                        \
  inline type load() { return Stored<type>{__VA_ARGS__}.Read(); }            \
  inline void save(type _value) { Stored<type>{__VA_ARGS__}.Write(_value); } \
  static_assert(true)
