#include "core/data_storage.hpp"

#include "core/sounds.hpp"
#include "engine/device/system_language.hpp"

namespace DataStorage::Option_Settings {
// An account elsewhere may have another language, which then is none of this computer's business.
static constexpr const char* OPTION_LANGUAGE = "OPTION_LANGUAGE";
static std::string LanguageKey() { return OPTION_LANGUAGE + PrefsManager::ServerCode(); }

LanguageCode LoadLanguageCode() {
  const std::string name = PrefsManager::GetString(LanguageKey(), PrefsManager::GetString(OPTION_LANGUAGE));
  if (!name.empty()) {
    const std::optional<int32_t> code = MembersOf(LanguageCode()).ValueOf(name);
    return code ? static_cast<LanguageCode>(*code) : LanguageCode::EN;
  }
  const LanguageCode code = SystemLanguage();
  SaveLanguageCode(code);
  return code;
}
void SaveLanguageCode(LanguageCode _code) {
  PrefsManager::SetString(LanguageKey(), ToText(_code));
  PrefsManager::Save();
}
}

namespace DataStorage::Option_Sound {
void ApplyOption() {
  Sounds::Get().SetVolume(TrackPlayType::BGM, LoadBGMVolume());
  Sounds::Get().SetVolume(TrackPlayType::SFX, LoadEffectVolume());
}
void SaveBGMVolume(float _volume) {
  BGMVolume.Write(_volume);
  Sounds::Get().SetVolume(TrackPlayType::BGM, _volume);
}
void SaveEffectVolume(float _volume) {
  EffectVolume.Write(_volume);
  Sounds::Get().SetVolume(TrackPlayType::SFX, _volume);
}
}
