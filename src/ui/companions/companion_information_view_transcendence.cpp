#include "ui/companions/companion_information_view_transcendence.hpp"

#include "balance/index/status.hpp"
#include "engine/ui/tween.hpp"
#include "growth/companion_data_manager.hpp"
#include "growth/wealth_texts.hpp"
#include "ui/common/stat_text.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER_ITEM(CompanionTranscendenceEntity);
REGISTER(Component, CompanionInformationView_Transcendence);

void CompanionTranscendenceEntity::OnEnabled() {
  Listen(CompanionDataManager::OnChangeCompanionDataEvent, &CompanionTranscendenceEntity::Refresh);
}

void CompanionTranscendenceEntity::Initialize(const CompanionUserData& _companion, const TableData_Companiontranscendence& _row,
                                              int32_t _step) {
  m_companion = _companion;
  m_row = &_row;
  m_step = _step;
  m_upgradeBtn_enable->SetStopCondition([this] { return !m_companion.IsPossibleTranscendence(m_row->SetStatus, m_step); });
  Refresh();
}

void CompanionTranscendenceEntity::Refresh() {
  if (!m_row) return;
  const StatusType stat = m_row->SetStatus;
  const int32_t level = m_companion.GetTranscendenceLevel(stat);
  const int32_t step = std::min(m_step, m_row->MaxStatusLevel - level);  // what is left
  const bool isTop = m_companion.IsMaxTranscendenceLevel(stat);
  if (const auto row = TableManager::Status::GetCharacterStatus(stat)) m_statusIcon->SetAtlas(AtlasType::UIICON, row->Icon);
  m_nameText->SetCustomText(StatText::Name(stat) + " Lv " + std::to_string(level));
  m_beforeText->SetCustomText(StatText::Value(stat, m_companion.GetTranscendenceStatusValue(stat, 0)));
  m_afterText->SetCustomText(StatText::Value(stat, m_companion.GetTranscendenceStatusValue(stat, step)));
  m_afterText->SetActive(!isTop);
  m_arrowIcon->SetActive(!isTop);

  const auto [currency, price] = m_companion.GetRequireTranscendenceCost(stat, step);
  for (const Ref<AtlasImage>& icon : {m_currencyIcon_enable, m_currencyIcon_disable})
    ExtensionAtlas::SetCurrencyIcon(*icon, currency, false);
  for (const Ref<LocalizeString>& text : {m_priceText_enable, m_priceText_disable})
    text->SetCustomText(Helper_Currency::CurrencyMeasure(price, currency));
  ShowButtons();
}

void CompanionTranscendenceEntity::ShowButtons() {
  const StatusType stat = m_row->SetStatus;
  const bool isOpen = m_companion.IsPossibleConditionTranscendence(stat), isTop = m_companion.IsMaxTranscendenceLevel(stat);
  const bool isPossible = m_companion.IsPossibleTranscendence(stat, m_step);
  m_unlockParent->SetActive(!isOpen);
  m_maxBtn->SetActive(isOpen && isTop);
  m_upgradeBtn_enable->SetActive(isPossible);
  m_upgradeBtn_disable->SetActive(isOpen && !isTop && !isPossible);
  if (!isOpen)
    m_unlockDesc->SetLocaleKey("ui_companion_s_transcendence_condition",
                               {StatText::Name(m_row->OpenConditionStatus), std::to_string(m_row->OpenConditionValue)});
}

void CompanionTranscendenceEntity::OnClickUpgrade() {
  if (!m_companion.IsPossibleTranscendence(m_row->SetStatus, m_step)) return;
  CompanionDataManager::Instance().Send_CompanionTranscendenceUp(m_companion.ID(), m_row->SetStatus, m_step,
                                                                 {this, [this] {
                                                                    m_iconParticle->PlayParticle();
                                                                    Tween::Pop(*m_beforeText);
                                                                  }});
}

void CompanionInformationView_Transcendence::OnEnabled() {
  Listen(m_scrollContent->eventItemUpdate, &CompanionInformationView_Transcendence::OnItem);
  Listen(CharacterStatusMultiplyBase::OnClickEvent, &CompanionInformationView_Transcendence::OnMultiply);
}

void CompanionInformationView_Transcendence::Initialize(const CompanionUserData& _companion) {
  m_companion = _companion;
  m_multiplyTab->InitializeTab(m_multiply);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(TableManager::Companion::GetCompanionTranscendenceList().size()));
}

void CompanionInformationView_Transcendence::OnItem(int32_t _index, CompanionTranscendenceEntity& _item) {
  _item.Initialize(m_companion, TableManager::Companion::GetCompanionTranscendenceList()[static_cast<size_t>(_index)],
                   static_cast<int32_t>(m_multiply));
}

void CompanionInformationView_Transcendence::OnMultiply(CharacterStatusMultiplyType _multiply) {
  m_multiply = _multiply;
  Initialize(m_companion);
}
