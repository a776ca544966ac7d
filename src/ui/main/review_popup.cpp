#include "ui/main/review_popup.hpp"

#include "balance/index/social.hpp"
#include "battle/battle_manager.hpp"
#include "core/data_storage.hpp"
#include "net/gate_manager.hpp"
#include "net/services/desktop.hpp"
#include "progress/quest_data_manager.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, ReviewPopup);

void ReviewPopup::Check() {
  if (!BattleManager::Instance().IsStageMode() || DataStorage::Option_Settings::LoadReview()) return;
  const std::string& from = TableManager::AccountSetting::GetAccountSettingValue(AccountSettingType::review_start_guide_index);
  if (QuestDataManager::Instance().CurrentGuide().Key() != from) return;
  DataStorage::Option_Settings::SaveReview(true);  // whatever the answer is
  GuiManager::Instance().Show<ReviewPopup>(GuiLayer::Layer3);
}

void ReviewPopup::OnClick_Review() {
  OpenWebPage(GateManager::Instance().GetMarketURL());
  GuiBase::OnExit();
}
