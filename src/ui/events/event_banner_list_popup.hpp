#pragma once
#include "balance/index/events.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/progress/event_badge.hpp"

// A picture that leads to an event. What it shows is a layout of its own.
class EventBannerEntity : public Component {
 public:
  void Initialize(const TableData_Eventlist& _row);
  void OnClick();

 private:
  RowPtr<TableData_Eventlist> m_TableData;
  EventBadge m_badge;

  FIELDS(EventBannerEntity, Component, (Ref<Node>, m_BannerParent) (Ref<Node>, m_RedDot));
  METHODS((OnClick));
};

class EventBannerListPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void OnEnter() override;
  void Initialize();
  void OnItem(int32_t _index, EventBannerEntity& _item) { _item.Initialize(*m_rows.at(static_cast<size_t>(_index))); }

  std::vector<RowPtr<TableData_Eventlist>> m_rows;

  FIELDS(EventBannerListPopup, GuiBase, (Ref<ScrollContentOf<EventBannerEntity>>, m_ScrollContent));
};
