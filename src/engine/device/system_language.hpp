#pragma once
#include "net/protocol/enums.hpp"

// The language of this computer, as far as the game speaks it; English for all others.
LanguageCode SystemLanguage();
LanguageCode LanguageOf(std::string_view _locale);  // "ko_KR.UTF-8", "pt_BR", "zh_TW"
