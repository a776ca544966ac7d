#include "ui/common/illust_select.hpp"

#include "core/data_storage.hpp"
#include "core/helper_sound.hpp"
#include "net/account_data_manager.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/common/companion_card.hpp"
#include "ui/common/illustration.hpp"

REGISTER_ITEM(CompanionIllustSelectEntity);
REGISTER(Component, UIMainProfileIllustSelectParent);

using namespace TableManager;

void CompanionIllustSelectEntity::Initialize(const Row& _row, Action<const Row&> _onSelect) {
  m_onSelect = std::move(_onSelect);
  m_deactiveParent->SetActive(!QuestUserData(_row->ConditionKey).IsPossibleClear());
  if (m_row && m_row->ID == _row->ID) return;
  m_row = _row;
  ShowIllustration(m_illust, *m_illustParent, _row->SelectEntityPrefabName);
  if (m_illust) m_illust->Get<CompanionIllustOffset>()->Freeze();
}

void UIMainProfileIllustSelectParent::OnEnabled() {
  Listen(m_scrollContent->eventItemUpdate, &UIMainProfileIllustSelectParent::OnItem);
  Helper_Sound::Play_PopupOpenSFX();
}
void UIMainProfileIllustSelectParent::OnDisabled() { Helper_Sound::Play_PopupCloseSFX(); }

void UIMainProfileIllustSelectParent::Initialize(bool _isSleepMode, Action<> _onClose) {
  m_isSleepMode = _isSleepMode;
  m_onClose = std::move(_onClose);
  GetNode().SetActive(true);
  const int32_t id = _isSleepMode ? DataStorage::UserInterfaceCache::LoadSleepIllust()
                                  : AccountDataManager::Instance().PlayerInformation().customize.illustid;
  Select(ProfileOption::GetProfileIllustWithID(id));
}

void UIMainProfileIllustSelectParent::Select(const Row& _row) {
  m_currentTable = _row;
  ShowIllustration(m_illust, *m_illustParent, _row ? _row->PrefabName : "");
  m_scrollContent->TryListUpdate(static_cast<int32_t>(ProfileOption::GetProfileIllustList().size()));
  m_activeBtn->SetActive(IsPossible());
  m_deactiveBtn->SetActive(!IsPossible());
}

bool UIMainProfileIllustSelectParent::IsPossible() const {
  return m_currentTable && QuestUserData(m_currentTable->ConditionKey).IsPossibleClear();
}

void UIMainProfileIllustSelectParent::OnItem(int32_t _index, CompanionIllustSelectEntity& _item) {
  const Row row = ProfileOption::GetProfileIllustWithID(ProfileOption::GetProfileIllustList()[static_cast<size_t>(_index)].ID);
  _item.Initialize(row, {this, [this](const Row& _row) {
                           Helper_Sound::Play_BtnSFX();
                           Select(_row);
                         }});
  _item.OnSelect(m_currentTable && m_currentTable->ID == row->ID);
}

void UIMainProfileIllustSelectParent::OnApply() {
  if (!IsPossible()) return;
  Helper_Sound::Play_ApplySFX();
  if (!m_isSleepMode)
    return AccountDataManager::Instance().Send_PlayerSetIllust(m_currentTable->ID, {this, &UIMainProfileIllustSelectParent::OnClose});
  DataStorage::UserInterfaceCache::SaveSleepIllust(m_currentTable->ID);
  OnClose();
}

void UIMainProfileIllustSelectParent::OnClose() {
  GetNode().SetActive(false);
  m_onClose();
}
