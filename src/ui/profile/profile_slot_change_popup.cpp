#include "ui/profile/profile_slot_change_popup.hpp"

#include "core/helper_sound.hpp"
#include "net/account_data_manager.hpp"
#include "progress/quest_user_data.hpp"

REGISTER_ITEM(UIMainProfileSlotSelectEntity);
REGISTER(Component, ProfileSlotChangePopup);

using namespace TableManager;

namespace {
int32_t OwnPortrait() { return AccountDataManager::Instance().PlayerInformation().customize.profileid; }
bool IsUnlock(const TableData_Profile& _row) { return QuestUserData(_row.ConditionKey).IsPossibleClear(); }
}

void UIMainProfileSlotSelectEntity::Initialize(const Row& _row, Action<const Row&> _onClick) {
  m_row = _row;
  m_onClick = std::move(_onClick);
  m_slot->Initialize(PlayerProfileData(_row->ID));
  m_usedContext->SetActive(_row->ID == OwnPortrait());
  m_lock->SetActive(!IsUnlock(*_row));
}

void ProfileSlotChangePopup::Initialize() { Select(ProfileOption::GetProfileWithID(OwnPortrait())); }

void ProfileSlotChangePopup::Select(const Row& _row) {
  m_currentTable = _row;
  m_scrollContent->TryListUpdate(static_cast<int32_t>(ProfileOption::GetProfileList().size()));
  const bool isUnlock = _row && IsUnlock(*_row);
  m_activeBtn->SetActive(isUnlock);
  m_deactiveBtn->SetActive(!isUnlock);
  const std::string condition = _row ? _row->ConditionKey : "";
  m_conditionParent->SetActive(!condition.empty());
  if (!condition.empty()) m_conditionContext->SetCustomText(QuestUserData(condition).GetLocalize());
}

void ProfileSlotChangePopup::OnItem(int32_t _index, UIMainProfileSlotSelectEntity& _item) {
  const Row row = &ProfileOption::GetProfileList()[static_cast<size_t>(_index)];
  _item.Initialize(row, {this, &ProfileSlotChangePopup::Select});
  _item.OnSelect(row == m_currentTable);
}

void ProfileSlotChangePopup::OnClick_Apply() {
  if (!m_currentTable || m_currentTable->ID == OwnPortrait() || !IsUnlock(*m_currentTable)) return;
  Helper_Sound::Play_ApplySFX();
  AccountDataManager::Instance().Send_PlayerProfileid(m_currentTable->ID, {this, &ProfileSlotChangePopup::Initialize});
}
