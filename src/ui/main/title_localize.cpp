#include "ui/main/title_localize.hpp"

#include "engine/device/system_language.hpp"

REGISTER(Component, TitleLocalize);

void TitleLocalize::OnEnabled() {
  LanguageCode language = SystemLanguage();
  switch (language) {
    case LanguageCode::KR:
    case LanguageCode::JP:
    case LanguageCode::CNS:
    case LanguageCode::CNT: break;
    default: language = LanguageCode::EN;
  }
  m_title->SetAtlas(AtlasType::UIRESOURCECOMMON, "ui_title_basic_" + ToText(language));
  m_title->SetNativeSize();
}
