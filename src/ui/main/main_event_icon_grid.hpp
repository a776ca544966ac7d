#pragma once
#include "balance/index/events.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "ui/progress/event_badge.hpp"

// A running event, and the way to its screen.
class MainEventIconEntity : public Component {
 public:
  void Initialize(const TableData_Mainvieweventlist& _row);
  void OnClick();

 private:
  int32_t m_id = 0, m_EventLinkID = 0;
  EventBadge m_badge;

  FIELDS(MainEventIconEntity, Component, (Ref<AtlasImage>, m_Icon) (Ref<LocalizeString>, m_TitleText) (Ref<Node>, m_RedDot));
  METHODS((OnClick));
};

// All of them, on the road only.
class MainEventIconGrid : public Component {
 public:
  void Initialize();

 private:
  void OnEnabled() override;
  Routine Watch();

  FIELDS(MainEventIconGrid, Component, (Ref<Element>, m_RectTransform) (List<Ref<MainEventIconEntity>>, m_EventIconList));
};
