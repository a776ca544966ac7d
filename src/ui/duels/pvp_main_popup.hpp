#pragma once
#include "modes/pvp_data_manager.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/ranks/ui_rank_list.hpp"

// The own tier, points and place, and how long the week goes on.
class UIPvpMainLeft : public Component {
 public:
  void Initialize(const ResPlayervsplayerEnter& _data);

 private:
  void OnLateFrame() override;
  void OnClick_Reward();
  void OnClick_Tip();

  DateTime m_endTime;
  bool m_isFilled = false;

  FIELDS(UIPvpMainLeft, Component, (Ref<AtlasImage>, m_tierIcon) (Ref<Node>, m_emptyIcon) (Ref<LocalizeString>, m_tierName) (Ref<LocalizeString>, m_remainTime)
    (Ref<LocalizeString>, m_score) (Ref<LocalizeString>, m_myrank));
  METHODS((OnClick_Reward) (OnClick_Tip));
};

// The board, and the way to the next opponent.
class UIPvpMainRight : public Component {
 public:
  void Initialize(const ResPlayervsplayerEnter& _data);

 private:
  void OnLateFrame() override;
  void OnClick_Join();
  void OnToggle_AutoButton();

  FIELDS(UIPvpMainRight, Component, (Ref<UIRankList>, m_rankList) (Ref<Node>, m_autoCheck) (Ref<Node>, m_joinBtn) (Ref<Node>, m_joinBtn_Disable));
  METHODS((OnClick_Join) (OnToggle_AutoButton));
};

// Where duels begin. It asks the server first.
class PVPMainPopup : public GuiBase {
 public:
  void Initialize();
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void OnCreate() override { ShowViews(false); }
  void ShowViews(bool _isOn);

  FIELDS(PVPMainPopup, GuiBase, (Ref<UIPvpMainLeft>, m_leftView) (Ref<UIPvpMainRight>, m_rightView));
};
