#pragma once
#include "ui/companions/companion_information_parent.hpp"
#include "ui/companions/companion_view_parent.hpp"
#include "ui/framework/gui_base.hpp"

// One companion: to grow, to awaken, to get to know. Arrows lead through the list that was open before, the way out back to it.
class CompanionInfomationPopup : public GuiBase {
 public:
  void Initialize(int32_t _id, const std::vector<CompanionUserData>& _list, Action<> _onExit);
  void OnExit() override;

 private:
  void OnEnter() override;
  void OnLeave() override;
  void Show(int32_t _id);
  void OnChange();
  void OnClick_Arrow(bool _isLeft);
  void OnClick_SD();
  void OnClick_Viewer();
  void OnClick_Preset();
  void OnClick_Gift();

  std::vector<CompanionUserData> m_list;
  Action<> m_onExit;
  CompanionUserData m_companion{0};
  bool m_hasJoined = false, m_useSD = false;

  FIELDS(CompanionInfomationPopup, GuiBase, (Ref<CompanionViewParent>, m_viewParent) (Ref<Node>, m_buttonGrid)
    (Ref<CompanionInformationParent>, m_informationParent));
  METHODS((OnClick_Arrow) (OnClick_SD) (OnClick_Viewer) (OnClick_Preset) (OnClick_Gift));
};
