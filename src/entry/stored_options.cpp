#include "entry/stored_options.hpp"

#include "core/data_storage.hpp"
#include "engine/assets/localize_manager.hpp"

void DataStorage::Manager::Init() {
  Option_Sound::ApplyOption();
  LocalizeManager::Instance().SetCurrentLanguageStreaming(Option_Settings::LoadLanguageCode());
}
