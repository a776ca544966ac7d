#include "entry/stored_options.hpp"

#include "core/data_storage.hpp"
#include "engine/assets/localize_manager.hpp"

void DataStorage::Manager::Init() {
  Option_Sound::ApplyOption();
  const LanguageCode language = LocalizeManager::WithTexts(Option_Settings::LoadLanguageCode());
  if (language != Option_Settings::LoadLanguageCode()) Option_Settings::SaveLanguageCode(language);
  LocalizeManager::Instance().SetCurrentLanguageStreaming(language);
}
