#include "ui/companions/companion_information_view_information.hpp"

#include "balance/index/status.hpp"
#include "base/biginteger_manager.hpp"
#include "growth/companion_data_manager.hpp"
#include "growth/status_data_manager.hpp"
#include "ui/common/stat_text.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/skills/skill_infomation_popup.hpp"

REGISTER_ITEM(CompanionStatusText);
REGISTER(Component, CompanionSkillInfoSlot);
REGISTER(Component, CompanionInformationView_Information);

using namespace TableManager;

namespace {

std::string ValueOf(StatusType _type, const CompanionUserData& _companion) {
  const auto final = [](const BigInteger& _value) { return BigintegerManager::BigIntegerToStringSuffix(_value); };
  if (_type == StatusType::Attack) return final(_companion.GetAttackStatusRealizeValueBigIntegerTotal());
  if (_type == StatusType::MaxHealthPoint) return final(_companion.GetHealthStatusRealizeValueBigIntegerTotal());
  if (_type == StatusType::EnemyKillHealing) return final(_companion.GetEnemyKillingHealthStatusRealizeValueBigIntegerTotal());
  const StatusDataManager& stats = StatusDataManager::Instance();
  const std::string value =
      stats.IsNumberMeasure(_type) ? _companion.GetStatusBigIntegerMeasure(_type) : _companion.GetStatusDoubleMeasure(_type);
  if (Status::GetCharacterStatus(_type)->Max <= 0) return value;
  return value + "<color=#BFBFBF>/" + stats.GetStatusMaxValueMeasure(_type) + "</color>";
}

}

void CompanionStatusText::Initialize(StatusType _type, const CompanionUserData& _companion) {
  m_nameText->SetLocaleKey(StatText::Key(_type));
  m_valueText->SetCustomText(ValueOf(_type, _companion));
}

void CompanionSkillInfoSlot::Initialize(const CompanionUserData& _companion) {
  m_companion = _companion;
  const auto skill = _companion.GetCharacterAwakenSkillTable(m_skillType);
  GetNode().SetActive(static_cast<bool>(skill));
  if (!skill) return;
  m_skillSlot->Release();
  m_skillSlot->SetSkillIcon(skill->Icon);
  const int32_t level = _companion.GetSkillMaxLevel(m_skillType);
  m_lock->SetActive(level < 1);
  if (level >= 1) m_levelText->SetCustomText("Lv " + std::to_string(level));
  else m_levelText->SetLocaleKey("ui_companion_w_passive_unlock", {std::to_string(Companion::GetCompanionSkillUnlockAwaken(m_skillType))});
}

void CompanionSkillInfoSlot::OnClick() {
  GuiManager::Instance()
      .Show<SkillInfomationPopup>(GuiLayer::Layer3)
      ->Initialize_Companion(m_companion.GetCharacterSkillIndex(m_skillType), m_companion.GetSkillMaxLevel(m_skillType));
}

void CompanionInformationView_Information::OnEnabled() {
  Listen(m_scrollContent->eventItemUpdate, &CompanionInformationView_Information::OnItem);
  Listen(CompanionDataManager::OnChangeCompanionDataEvent, &CompanionInformationView_Information::Refresh);
}

void CompanionInformationView_Information::Initialize(const CompanionUserData& _companion) {
  m_companion = _companion;
  const auto place = [](StatusType _type) {
    const auto row = Status::GetCharacterStatus(_type);
    return row ? row->IndexOrderCompanion : -1;
  };
  m_stats = _companion.GetStatusList();
  std::erase_if(m_stats, [&](StatusType _type) { return place(_type) < 0; });
  std::ranges::stable_sort(m_stats, {}, place);
  Refresh();
}

void CompanionInformationView_Information::Refresh() {
  m_scrollContent->TryListUpdate(static_cast<int32_t>(m_stats.size()));
  for (const Ref<CompanionSkillInfoSlot>& slot : m_infoSlotList) slot->Initialize(m_companion);
}
