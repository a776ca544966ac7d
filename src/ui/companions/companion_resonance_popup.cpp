#include "ui/companions/companion_resonance_popup.hpp"

#include "base/numbers.hpp"
#include "engine/assets/localize_manager.hpp"
#include "growth/companion_data_manager.hpp"
#include "ui/common/stat_text.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER(Component, CompanionFriendShipGauge);
REGISTER_ITEM(CompanionResonanceEntity);
REGISTER(Component, CompanionResonancePopup);

using namespace TableManager::Companion;

static std::string LinesOf(const StatList& _stats) {
  std::string text;
  for (const auto& [stat, value] : _stats) text += (text.empty() ? "" : "\n") + StatText::Name(stat) + " + " + StatText::Value(stat, value);
  return text;
}

void CompanionFriendShipGauge::OnEnabled() {
  Listen(CompanionDataManager::OnChangeCompanionDataEvent, &CompanionFriendShipGauge::OnChangeFriendShipEvent);
  OnChangeFriendShipEvent();
}

void CompanionFriendShipGauge::OnChangeFriendShipEvent() {
  const CompanionDataManager& companions = CompanionDataManager::Instance();
  const int32_t level = companions.FriendShipLevel(), next = companions.FriendShipMaxLevel();
  m_gauge->SetValue(next > 0 ? static_cast<float>(level) / static_cast<float>(next) : 1);
  const std::string goal = next > 0 ? "/" + GroupedText(next) : " " + LocalizeManager::Instance().GetLocalizeStr("ui_common_w_max");
  m_context->SetCustomText(m_headLine + GroupedText(level) + (m_enableMaxLevel ? goal : ""));
}

void CompanionFriendShipGauge::OnClick() { GuiManager::Instance().Show<CompanionResonancePopup>(GuiLayer::Layer3)->Initialize_Linked({}); }

void CompanionResonanceEntity::Initialize(int32_t _level, const StatList& _stats) {
  m_levelText->SetCustomText("LV" + std::to_string(_level));
  m_statusText->SetCustomText(LinesOf(_stats));
  m_lock->SetActive(CompanionDataManager::Instance().FriendShipLevel() < _level);
}

void CompanionResonancePopup::Initialize_Linked(const List<int32_t>&) {
  const StatList& total = GetFriendShipLevelStatusAll(CompanionDataManager::Instance().FriendShipLevel());
  m_resonanceTotalText->SetCustomText(LinesOf(total));
  m_scrollEmpty->SetActive(total.empty());
  m_scrollContent->TryListUpdate(static_cast<int32_t>(GetFriendShipLevelStatusDics().size()));
}

void CompanionResonancePopup::OnItem(int32_t _index, CompanionResonanceEntity& _item) {
  const auto& [level, stats] = GetFriendShipLevelStatusDics()[static_cast<size_t>(_index)];
  _item.Initialize(level, stats);
}
