#include "growth/new_mark.hpp"

#include "core/prefs_manager.hpp"
#include "growth/player_growth.hpp"

NewMark::NewMark(const char* _kind, int32_t _id) : m_key(std::string("NewMark_") + _kind + "_" + std::to_string(_id)) {}

void NewMark::Set() { PlayerGrowth::Instance().newThings.insert(m_key); }

void NewMark::See() {
  PrefsManager::SetBool(m_key, true, true);
  PrefsManager::Save();
  PlayerGrowth::Instance().newThings.erase(m_key);
}

bool NewMark::IsShown() const { return PlayerGrowth::Instance().newThings.contains(m_key) && !PrefsManager::GetBool(m_key, false, true); }
