#include "ui/main/opening_popup.hpp"

#include "core/data_storage.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/attribution_manager.hpp"
#include "net/services/reward_ad_manager.hpp"
#include "ui/common/illustration.hpp"

REGISTER(Component, OpeningPopup);

void OpeningPopup::Initialize_Linked(const List<int32_t>& _manner) {
  m_manner = static_cast<Opening::Manner>(_manner[0]);
  m_skipBtn->SetActive(m_manner == Opening::MaySkip);
  m_filmGauge->GetNode().SetActive(m_manner == Opening::Film);
  m_watched = 0;
  m_story->SetActive(m_manner != Opening::Film);
  m_road->SetActive(m_manner == Opening::Film);
  if (m_manner == Opening::Film) ShowRoad(static_cast<size_t>(_manner[1]));
  else m_localize->SetLocaleKey("ui_opening_s_story");
  if (m_manner == Opening::Film || DataStorage::Option_Settings::LoadOpening()) return;
  AnalyticsLogManager::Instance().F_Prol_Load();
  DataStorage::Option_Settings::SaveOpening(true);
}

// The names stand here, not in the layout: the opening covers the very first download, and these pictures are part of it.
void OpeningPopup::ShowRoad(size_t _chapter) {
  constexpr int32_t People[] = {1002, 1001, 1005, 1010, 1011, 1006, 1009, 1012, 1003, 1};
  const std::string chapter = std::to_string(_chapter);
  m_roadPicture->SetAtlas(AtlasType::UICONTENTS, "road_" + chapter);
  m_roadName->SetLocaleKey("ui_area_name_" + chapter);
  m_localize->SetLocaleKey("ui_opening_s_road_" + chapter);
  ShowIllustration(m_person, *m_personPlace, "illust_" + std::to_string(People[_chapter - 1]) + "_Result");
}

void OpeningPopup::OnClick_Anywhere() {
  constexpr double Seen = 3;  // seconds: who is faster pressed something else
  if (m_manner == Opening::MaySkip && m_watched >= Seen) OnClick_Skip();
}

void OpeningPopup::OnFrame() {
  m_watched += GetWorld().Time().realDelta;
  m_filmGauge->SetValue(static_cast<float>(m_watched / RewardAdManager::FilmSeconds));
}

void OpeningPopup::OnLeave() {
  if (m_manner != Opening::Film) AttributionManager::Instance().CompletePrologue();
}
