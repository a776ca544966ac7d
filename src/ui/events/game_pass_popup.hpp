#pragma once
#include "engine/ui/arrival.hpp"
#include "engine/ui/template.hpp"
#include "ui/events/game_pass_page.hpp"
#include "ui/framework/gui_base.hpp"

// The tab of a pass.
class GamePassSubTabEntity : public Component {
 public:
  void Initialize(int32_t _id, const std::string& _nameKey, bool _isSelected, bool _hasRedDot, Action<int32_t> _onClick);
  void OnClick() { m_onClick(m_ID); }

 private:
  int32_t m_ID = 0;
  Action<int32_t> m_onClick;

  FIELDS(GamePassSubTabEntity, Component, (Ref<Node>, m_Selected) (Ref<LocalizeString>, m_SelectedText) (Ref<Node>, m_Unselected)
    (Ref<LocalizeString>, m_UnselectedText) (Ref<Node>, m_RedDot));
  METHODS((OnClick));
};

// … of a group of passes.
class GamePassTabEntity : public GamePassSubTabEntity {
 public:
  void SetBadge(const std::string& _icon);

 private:
  FIELDS(GamePassTabEntity, GamePassSubTabEntity, (Ref<AtlasImage>, m_BadgeImage));
};

// All passes that run, group by group.
class GamePassPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>& _subIndex) override;  // a pass, or nothing: the first group
  void Refresh();                                                   // what is shown, as it is now

 private:
  void OnCreate() override { m_CurrentMainEntity = &m_MainEntityForClone->Copy<GamePassMainEntity>(*m_ContentParent); }
  void OnEnter() override;
  void OnLeave() override;
  void OnGroup(int32_t _index, GamePassTabEntity& _item);
  void OnPass(int32_t _index, GamePassSubTabEntity& _item);
  void SelectGroup(int32_t _id);
  void SelectPass(int32_t _id);

  std::vector<int32_t> m_groups, m_passes;  // ids of the tabs; passes of the selected group
  int32_t m_CurrentGroupID = 0, m_CurrentBaseID = 0;

  FIELDS(GamePassPopup, GuiBase, (Ref<ScrollContentOf<GamePassTabEntity>>, m_ScrollContentTab)
    (Ref<ScrollContentOf<GamePassSubTabEntity>>, m_ScrollContentSubTab) (Ref<Node>, m_ContentParent) (Ref<Arrival>, m_page) (Ref<Template>, m_MainEntityForClone)
    (Opt<GamePassMainEntity>, m_CurrentMainEntity));
};
