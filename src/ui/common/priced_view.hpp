#pragma once
#include "engine/scene/component.hpp"
#include "growth/currency_data_manager.hpp"

// Something on a screen that hangs on what the player can pay. It is renewed once a frame, since each kill pays.
class PricedView : public Component {
 protected:
  void OnEnabled() override { Listen(CurrencyDataManager::OnChangeCurrencyEvent, &PricedView::OnCurrency); }
  void OnFrame() override {
    if (std::exchange(m_isStale, false)) ShowState();
  }
  virtual void ShowState() = 0;  // perhaps before anything was given to show
  void ShowStateSoon() { m_isStale = true; }

 private:
  void OnCurrency(CurrencyType) { m_isStale = true; }

  bool m_isStale = false;

  FIELDS(PricedView, Component);
};
