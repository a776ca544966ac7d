#pragma once
#include "engine/ui/scroll_content.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/progress/quest_entity.hpp"

TABS(QuestCategoryButton, QuestCategoryButtonMenu, QuestListType);

// The quests of one list, and the button that takes all their rewards.
class QuestListView : public Component {
 public:
  void Initialize(QuestListType _listType);

 protected:
  void OnEnabled() override;

 private:
  void Refresh();
  void OnItem(int32_t _index, QuestEntity& _item);
  void OnChange(ConditionType) { RefreshTakeButton(); }
  void RefreshTakeButton();
  void OnClick_TakeAll();

  QuestListType m_questListType = QuestListType::QuestDaily;

  FIELDS(QuestListView, Component, (Ref<ScrollContentOf<QuestEntity>>, m_scrollContent) (Ref<Node>, m_activeRewardBtn) (Ref<Node>, m_deactiveRewardBtn));
  METHODS((OnClick_TakeAll));
};

// The quests of the day, the week, and those that never end. Links name the list by its number.
class QuestPopup : public GuiBase {
 public:
  void Initialize(QuestListType _listType);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;

 private:
  void OnEnter() override;
  void OnTab(QuestListType _listType);

  QuestListType m_listType = QuestListType::QuestDaily;

  FIELDS(QuestPopup, GuiBase, (Ref<QuestCategoryButtonMenu>, m_questCategory) (Ref<QuestListView>, m_listView));
};
