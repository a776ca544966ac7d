#pragma once
#include "balance/index/events.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/common/player_profile_slot.hpp"
#include "ui/framework/gui_base.hpp"

// A step of the road: a lamp that burns once the player has come so far.
class RoadMapItemEntity : public Component {
 public:
  void Initialize(const TableData_Chapterroadmapdetail& _row);

 private:
  FIELDS(RoadMapItemEntity, Component, (Ref<LocalizeString>, m_Title) (Ref<Node>, m_CompleteButton));
};

// The road of a chapter, and how far the player is on it. The arrows lead to the chapter before and after.
class RoadMapPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;

 private:
  void OnEnter() override;
  void InitializeChapterRoad(int32_t _chapter);
  void OnItem(int32_t _index, RoadMapItemEntity& _item);
  void OnClick_Arrow(bool _isBack) { InitializeChapterRoad(m_chapter + (_isBack ? -1 : 1)); }

  int32_t m_chapter = 1;

  FIELDS(RoadMapPopup, GuiBase, (Ref<AtlasImage>, m_Background) (List<Ref<Element>>, m_lamps) (Ref<Element>, m_Mascot)
    (Ref<PlayerProfileSlot>, m_hero) (Ref<Node>, m_Dim) (Ref<ScrollContentOf<RoadMapItemEntity>>, m_ScrollContent));
  METHODS((OnClick_Arrow));
};
