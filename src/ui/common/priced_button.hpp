#pragma once
#include "engine/ui/localize_string.hpp"
#include "ui/common/priced_view.hpp"

// A button that costs something: grey, and its price red, for as long as the player cannot pay it.
class PricedButton : public PricedView {
 public:
  void Show(LocalizeString& _label, const Growth::Price& _price);
  void ShowSpent();  // it cannot be had again for now, whatever the player holds

 private:
  void ShowState() override;

  Ref<LocalizeString> m_label;
  Growth::Price m_price;

  FIELDS(PricedButton, PricedView, (std::string, m_usual, "gold")  // its look when it can be paid
    (bool, m_tells));  // a press on what is too dear still tells so
};
