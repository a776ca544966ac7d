#pragma once
#include "engine/ui/scroll_content.hpp"
#include "ui/events/quest_event_item_entity.hpp"
#include "ui/framework/gui_base.hpp"

// The tasks of one part of an event.
class QuestEventMainEntity : public Component {
 public:
  void Initialize(int32_t _eventID, int32_t _categoryIndex);

 private:
  void OnEnabled() override;
  void OnItem(int32_t _index, QuestEventItemEntity& _item) { _item.Initialize(m_tasks.at(static_cast<size_t>(_index))); }

  std::vector<QuestEventManager::Task> m_tasks;

  FIELDS(QuestEventMainEntity, Component, (Opt<QuestEventItemEntity_BasicTop>, m_TopItem) (Ref<ScrollContentOf<QuestEventItemEntity>>, m_ScrollContent));
};

// A part of an event. The lock shows until the player has come far enough.
class QuestEventTabEntity : public Component {
 public:
  static inline Event<int32_t> OnClickEvent;  // the part; never of a locked one
  void Initialize(const TableData_Questeventbasiccategory& _row, bool _isSelected);

 private:
  void OnClick_Tab();

  RowPtr<TableData_Questeventbasiccategory> m_row;

  FIELDS(QuestEventTabEntity, Component, (Ref<Node>, m_EnableTab) (Ref<Node>, m_DisableTab) (Ref<Node>, m_LockTab) (Ref<LocalizeString>, m_EnableTabName)
    (Ref<LocalizeString>, m_DisableTabName) (Ref<LocalizeString>, m_LockTabName) (Ref<Node>, m_RedDot));
  METHODS((OnClick_Tab));
};

// An event that runs for a while. Links name it by its number; the window closes when it is over.
class QuestEventPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>& _subIndex) override;

 protected:
  void OnEnter() override;
  virtual int32_t FirstCategory() const = 0;
  virtual void Refresh() { m_MainEntity->Initialize(m_eventID, m_categoryIndex); }
  void OnChange();  // looks whether it still runs, and shows it

  int32_t m_eventID = 0, m_categoryIndex = 0;

  FIELDS(QuestEventPopup, GuiBase, (Ref<LocalizeString>, m_TitleText) (Ref<QuestEventMainEntity>, m_MainEntity));
};

// With a single list of tasks.
class QuestEventPopup_Simple : public QuestEventPopup {
  int32_t FirstCategory() const override { return -1; }

  FIELDS(QuestEventPopup_Simple, QuestEventPopup);
};

// With parts that open one after the other.
class QuestEventPopup_Basic : public QuestEventPopup {
  int32_t FirstCategory() const override { return 1; }
  void OnEnter() override;
  void Refresh() override;
  void OnTabItem(int32_t _index, QuestEventTabEntity& _tab);
  void SelectTab(int32_t _categoryIndex);

  FIELDS(QuestEventPopup_Basic, QuestEventPopup, (Ref<ScrollContentOf<QuestEventTabEntity>>, m_ScrollContent_Tab));
};
