#include "ui/social/dialog_log_popup.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/social.hpp"
#include "base/numbers.hpp"

REGISTER_ITEM(DialogLogEntity);
REGISTER(Component, DialogLogPopup);

void DialogLogEntity::Initialize(const TableData_Dialogdetail& _row) {
  const bool isLeft = _row.TalkPosition == TalkPositionType::left, isRight = _row.TalkPosition == TalkPositionType::right;
  const std::string speaker = isLeft ? _row.ChracterIDLeft : isRight ? _row.CharacterIDRight : "0";
  const int32_t id = ParseNumber<int32_t>(speaker).value_or(0);
  m_profileSlot->GetNode().SetActive(id != 0);
  if (id != 0) {
    m_profileSlot->InitializeCompanion(id);
    if (const RowPtr<TableData_Playercharacter> row = TableManager::Actor::FindPlayerCharacterWithID(id))
      m_nameString->SetLocaleKey(row->Name);
  }
  m_talkString->SetLocaleKey(_row.Dialog);
  SetLeft(!isRight);
}

// The frame is turned around, and its words once more, so that they can be read.
void DialogLogEntity::SetLeft(bool _isLeft) {
  const Vector2 turned{_isLeft ? 1.f : -1.f, 1};
  m_parentTran->scale = turned;
  for (LocalizeString* label : {m_nameString.Get(), m_talkString.Get()}) {
    label->scale = turned;
    label->SetAlignment(_isLeft ? 0.f : 1.f);
  }
}

void DialogLogPopup::Initialize(int32_t _groupID) {
  m_groupID = _groupID;
  m_scrollContent->TryListUpdate(static_cast<int32_t>(TableManager::DialogDetail::FindDialogDetailListWithID(_groupID).size()));
}

void DialogLogPopup::OnItem(int32_t _index, DialogLogEntity& _item) {
  _item.Initialize(TableManager::DialogDetail::FindDialogDetailListWithID(m_groupID)[static_cast<size_t>(_index)]);
}
