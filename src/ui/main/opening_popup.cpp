#include "ui/main/opening_popup.hpp"

#include "core/data_storage.hpp"
#include "net/services/analytics_log_manager.hpp"
#include "net/services/attribution_manager.hpp"
#include "net/services/reward_ad_manager.hpp"

REGISTER(Component, OpeningPopup);

void OpeningPopup::Initialize_Linked(const List<int32_t>& _manner) {
  m_manner = static_cast<Opening::Manner>(_manner[0]);
  m_skipBtn->SetActive(m_manner == Opening::MaySkip);
  m_filmGauge->GetNode().SetActive(m_manner == Opening::Film);
  m_watched = 0;
  if (m_manner == Opening::Film || DataStorage::Option_Settings::LoadOpening()) return;
  AnalyticsLogManager::Instance().F_Prol_Load();
  DataStorage::Option_Settings::SaveOpening(true);
}

void OpeningPopup::OnFrame() {
  m_watched += GetWorld().Time().realDelta;
  m_filmGauge->SetValue(static_cast<float>(m_watched / RewardAdManager::FilmSeconds));
}

void OpeningPopup::OnLeave() {
  if (m_manner != Opening::Film) AttributionManager::Instance().CompletePrologue();
}
