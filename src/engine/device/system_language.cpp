#include "engine/device/system_language.hpp"

#include <cstdlib>
#include <utility>

LanguageCode LanguageOf(std::string_view _locale) {
  constexpr std::pair<std::string_view, LanguageCode> languages[] = {
      {"ko", LanguageCode::KR},  {"ja", LanguageCode::JP}, {"zh_CN", LanguageCode::CNS}, {"zh_SG", LanguageCode::CNS},
      {"zh", LanguageCode::CNT}, {"fr", LanguageCode::FR}, {"de", LanguageCode::DE},     {"ru", LanguageCode::RU},
      {"th", LanguageCode::TH},  {"vi", LanguageCode::VI}, {"es", LanguageCode::ES},     {"id", LanguageCode::IN},
      {"it", LanguageCode::IT},  {"pt", LanguageCode::BR}};
  for (const auto& [start, code] : languages)
    if (_locale.starts_with(start)) return code;
  return LanguageCode::EN;
}

LanguageCode SystemLanguage() {
  for (const char* variable : {"LC_ALL", "LC_MESSAGES", "LANG"})
    if (const char* locale = std::getenv(variable); locale && *locale) return LanguageOf(locale);
  return LanguageCode::EN;
}
