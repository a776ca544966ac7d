#pragma once
#include "base/action.hpp"
#include "engine/ui/gauge.hpp"
#include "growth/companion_user_data.hpp"
#include "ui/common/companion_card.hpp"
#include "ui/progress/red_dot.hpp"

// One of the player's companions as a card, also those who have not joined him yet.
class CompanionCharacterEntity : public CompanionCard {
 public:
  void Initialize(int32_t _id, bool _useReddot, Action<int32_t> _onClick);

 private:
  void OnClick() { m_onClick(m_id); }

  int32_t m_id = 0;
  Action<int32_t> m_onClick;

  FIELDS(CompanionCharacterEntity, CompanionCard, (Ref<Node>, m_iconParent) (Ref<Node>, m_levelParent) (Ref<Gauge>, m_slider) (Ref<LocalizeString>, m_sliderText)
    (Ref<RedDotOf<CompanionUserData>>, m_reddot));
  METHODS((OnClick));
};
