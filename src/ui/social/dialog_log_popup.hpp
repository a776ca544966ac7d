#pragma once
#include "balance/social_tables.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/common/player_profile_slot.hpp"
#include "ui/framework/gui_base.hpp"

// One line of a talk. What the person on the right says is laid out from the right.
class DialogLogEntity : public Component {
 public:
  void Initialize(const TableData_Dialogdetail& _row);

 private:
  void SetLeft(bool _isLeft);

  FIELDS(DialogLogEntity, Component, (Ref<PlayerProfileSlot>, m_profileSlot) (Ref<Element>, m_parentTran) (Ref<LocalizeString>, m_nameString)
    (Ref<LocalizeString>, m_talkString));
};

// All lines of a talk, to read again.
class DialogLogPopup : public GuiBase {
 public:
  void Initialize(int32_t _groupID);
  void Initialize_Linked(const List<int32_t>& _subIndex) override { Initialize(_subIndex.empty() ? 0 : _subIndex[0]); }

 private:
  void OnEnter() override { Listen(m_scrollContent->eventItemUpdate, &DialogLogPopup::OnItem); }
  void OnItem(int32_t _index, DialogLogEntity& _item);
  int32_t m_groupID = 0;

  FIELDS(DialogLogPopup, GuiBase, (Ref<ScrollContentOf<DialogLogEntity>>, m_scrollContent));
};
