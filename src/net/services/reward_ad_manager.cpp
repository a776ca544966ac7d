#include "net/services/reward_ad_manager.hpp"

#include "core/opening.hpp"
#include "core/screens.hpp"
#include "core/sounds.hpp"
#include "net/services/analytics_log_manager.hpp"

namespace {
constexpr const char* Film = "OpeningPopup";
constexpr const char* Loading = "GeneralLoadingPopup";
constexpr int64_t Chapters = 10;

void PauseAudio(bool _isPaused) {
  for (const TrackPlayType track : {TrackPlayType::BGM, TrackPlayType::SFX, TrackPlayType::VOICE}) Sounds::Get().Pause(track, _isPaused);
}
}

void RewardAdManager::ShowRewarded(Action<> _onReward) {
  m_onRewardCallback = std::move(_onReward);
  if (m_showing.IsRunning()) return;
  if (m_isAdRemove) Screens::Get().Open(Loading, GuiLayer::Layer3);
  m_showing = Start(m_isAdRemove ? GiveReward() : ShowFilm());
}

// A game that starts again ends the film, and shall not stay silent.
void RewardAdManager::ReleaseInstance() {
  if (m_showing.IsRunning()) PauseAudio(false);
}

Routine RewardAdManager::ShowFilm() {
  constexpr double PressTime = 0.2;  // so long one hears the button that was pressed
  Screens::Get().Open(Film, GuiLayer::Layer5, {Opening::Film, static_cast<int32_t>(m_adCount % Chapters + 1)});
  co_await RealSeconds(PressTime);
  PauseAudio(true);
  co_await RealSeconds(FilmSeconds - PressTime);
  Screens::Get().Close(Film);
  PauseAudio(false);  // the reward is heard
  Routine reward = GiveReward();
  co_await reward;
}

Routine RewardAdManager::GiveReward() {
  co_await EndOfFrame();
  Guard(*this, "reward", [this] { m_onRewardCallback(); });
  Screens::Get().Close(Loading);
  m_adCount++;
  AnalyticsLogManager& events = AnalyticsLogManager::Instance();
  events.F_Use_Ad();
  events.Use_Ad_Count(m_adCount);
}
