#pragma once
#include "balance/index/companions.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/framework/gui_base.hpp"

// Friendship: the levels of all companions together, on the way to the next bonus. A press lists them all.
class CompanionFriendShipGauge : public Component {
 private:
  void OnEnabled() override;
  void OnChangeFriendShipEvent();
  void OnClick();

  FIELDS(CompanionFriendShipGauge, Component, (bool, m_enableMaxLevel, true) (std::string, m_headLine) (Ref<Gauge>, m_gauge) (Ref<LocalizeString>, m_context));
  METHODS((OnClick));
};

// What some friendship brings.
class CompanionResonanceEntity : public Component {
 public:
  void Initialize(int32_t _level, const StatList& _stats);

  FIELDS(CompanionResonanceEntity, Component, (Ref<LocalizeString>, m_levelText) (Ref<LocalizeString>, m_statusText) (Ref<Element>, m_lock));
};

// All bonuses of friendship, and what they add up to by now.
class CompanionResonancePopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;

 private:
  void OnEnter() override { Listen(m_scrollContent->eventItemUpdate, &CompanionResonancePopup::OnItem); }
  void OnItem(int32_t _index, CompanionResonanceEntity& _item);

  FIELDS(CompanionResonancePopup, GuiBase, (Ref<LocalizeString>, m_resonanceTotalText) (Ref<Element>, m_scrollEmpty)
    (Ref<ScrollContentOf<CompanionResonanceEntity>>, m_scrollContent));
};
