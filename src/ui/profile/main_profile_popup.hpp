#pragma once
#include "ui/common/illust_select.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/profile/main_profile_parents.hpp"

// A player, oneself or somebody else, as the server described him last. Only oneself can be changed.
//   AccountDataManager::Instance().ShowProfile(playerid, ContentsType::Stage);
class MainProfilePopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;
  void OnExit() override;

 private:
  void OnEnter() override;
  void OnChangePlayer();
  void ShowPlayer();
  void OnClick_ChangeIllust();
  void ShowIllust() { m_illustParent->SetActive(true); }

  SProfile m_profileData;
  Ref<Node> m_illust;

  FIELDS(MainProfilePopup, GuiBase, (Ref<UIMainProfileLeftParent>, m_leftParent) (Ref<UIMainProfileRightParent>, m_rightParent) (Ref<Node>, m_illustParent)
    (Ref<Node>, m_illustChangeBtn) (Ref<UIMainProfileIllustSelectParent>, m_illustSelectParent));
  METHODS((OnClick_ChangeIllust));
};
