#include "ui/options/community.hpp"

#include "engine/assets/localize_manager.hpp"
#include "engine/device/system_language.hpp"
#include "net/gate_manager.hpp"
#include "net/services/desktop.hpp"

REGISTER(Component, UIOptionCommunityButton);
REGISTER(Component, CommunityEntity);
REGISTER(Component, CommunityPopup);

namespace {
std::string AddressOf(CommunityType _type) {  // empty without one
  const Links& links = GateManager::Instance().GetCommunityURL();
  const auto found = links.find(ToText(_type));
  return found == links.end() ? "" : found->second;
}
}

void UIOptionCommunityButton::OnCreated() {
  ListenAlways(LocalizeManager::OnLocalizeChangeEvent, &UIOptionCommunityButton::Initialize);
  Initialize();
}

void UIOptionCommunityButton::Initialize() {
  const LanguageCode language = SystemLanguage();
  const bool isLounge = language == LanguageCode::KR, isNews = language == LanguageCode::JP;
  m_uri = AddressOf(isLounge ? CommunityType::NaverCafe : isNews ? CommunityType::Twitter : CommunityType::Facebook);
  m_icon->SetAtlas(AtlasType::UIICON, isLounge ? "roungeIcon" : isNews ? "twitter_64x" : "facebook_64x");
  m_context->SetLocaleKey(isLounge ? "ui_option_w_game_rounge" : "ui_option_w_community");
  GetNode().SetActive(!m_uri.empty());
}

void UIOptionCommunityButton::OnClick_Button() { OpenWebPage(m_uri); }

void CommunityEntity::Initialize() {
  m_url = AddressOf(m_communityType);
  GetNode().SetActive(!m_url.empty());
}
void CommunityEntity::OnClick() { OpenWebPage(m_url); }

void CommunityPopup::OnEnter() {
  for (const Ref<CommunityEntity>& entity : m_communityEntityList) entity->Initialize();
}
