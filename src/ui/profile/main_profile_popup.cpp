#include "ui/profile/main_profile_popup.hpp"

#include "net/account_data_manager.hpp"
#include "ui/common/illustration.hpp"

REGISTER(Component, MainProfilePopup);

void MainProfilePopup::OnEnter() { Listen(AccountDataManager::OnChangePlayerDataEvent, &MainProfilePopup::OnChangePlayer); }

void MainProfilePopup::Initialize_Linked(const List<int32_t>&) {
  m_profileData = AccountDataManager::Instance().Profile();
  ShowPlayer();
}

void MainProfilePopup::OnChangePlayer() {
  const SPlayer& own = AccountDataManager::Instance().PlayerInformation();
  if (m_profileData.player.playerid != own.playerid) return;
  m_profileData.player.customize = own.customize;
  ShowPlayer();
}

void MainProfilePopup::ShowPlayer() {
  const SPlayerMini& player = m_profileData.player;
  m_illustSelectParent->GetNode().SetActive(false);
  m_leftParent->Initialize(m_profileData);
  m_rightParent->Initialize(m_profileData);
  m_illustChangeBtn->SetActive(player.playerid == AccountDataManager::Instance().UniqueID());
  const auto row = TableManager::ProfileOption::GetProfileIllustWithID(player.customize.illustid);
  ShowIllustration(m_illust, *m_illustParent, row ? row->PrefabName : "");
  ShowIllust();
}

void MainProfilePopup::OnClick_ChangeIllust() {
  m_illustParent->SetActive(false);
  m_illustSelectParent->Initialize(false, {this, &MainProfilePopup::ShowIllust});
}

void MainProfilePopup::OnExit() {
  if (m_illustSelectParent->IsActiveAndEnabled()) m_illustSelectParent->OnClose();
  else GuiBase::OnExit();
}
