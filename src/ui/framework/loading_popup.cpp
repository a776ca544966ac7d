#include "ui/framework/loading_popup.hpp"

#include "base/any_random.hpp"

REGISTER(Component, GeneralLoadingPopup);
REGISTER(Component, NetworkLoadingPopup);
REGISTER(Component, SceneLoadingPopup);

void LoadingPopup::OnEnter() {
  m_mascot->SetAnimation(AnyRandom::Shared().Range(0, 1) == 0 ? "normal" : "laugh", true);
  Start(RunDots());
}

Routine LoadingPopup::RunDots() {
  for (std::string text = "Now Loading";; text = text.ends_with("...") ? "Now Loading" : text + ".") {
    m_loading->SetCustomText(text);
    co_await Seconds(0.2);
  }
}

void GeneralLoadingPopup::Initialize(float _viewDelay) {
  m_loadingParent->SetActive(false);
  Start(ShowLater(_viewDelay));
}

Routine GeneralLoadingPopup::ShowLater(float _delay) {
  co_await Seconds(_delay);
  m_loadingParent->SetActive(true);
}
