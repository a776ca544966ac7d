#pragma once
#include "balance/index/social.hpp"
#include "base/action.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/common/player_profile_slot.hpp"
#include "ui/framework/gui_base.hpp"

// One portrait to choose.
class UIMainProfileSlotSelectEntity : public Component {
 public:
  using Row = RowPtr<TableData_Profile>;
  void Initialize(const Row& _row, Action<const Row&> _onClick);
  void OnSelect(bool _isSelected) { m_selected->SetActive(_isSelected); }

 private:
  void OnClick() { m_onClick(m_row); }

  Row m_row;
  Action<const Row&> m_onClick;

  FIELDS(UIMainProfileSlotSelectEntity, Component, (Ref<PlayerProfileSlot>, m_slot) (Ref<Node>, m_usedContext) (Ref<Node>, m_selected) (Ref<Node>, m_lock));
  METHODS((OnClick));
};

// The choice of one's own portrait. One that is not open yet can be looked at, and tells what it takes.
class ProfileSlotChangePopup : public GuiBase {
 public:
  void Initialize();
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  using Row = UIMainProfileSlotSelectEntity::Row;
  void OnEnter() override { Listen(m_scrollContent->eventItemUpdate, &ProfileSlotChangePopup::OnItem); }
  void OnItem(int32_t _index, UIMainProfileSlotSelectEntity& _item);
  void Select(const Row& _row);
  void OnClick_Apply();

  Row m_currentTable;

  FIELDS(ProfileSlotChangePopup, GuiBase, (Ref<ScrollContentOf<UIMainProfileSlotSelectEntity>>, m_scrollContent) (Ref<Node>, m_activeBtn)
    (Ref<Node>, m_deactiveBtn) (Ref<Node>, m_conditionParent) (Ref<LocalizeString>, m_conditionContext));
  METHODS((OnClick_Apply));
};
