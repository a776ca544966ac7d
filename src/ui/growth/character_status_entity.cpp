#include "ui/growth/character_status_entity.hpp"

#include "core/utils.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/tween.hpp"
#include "growth/status_data_manager.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/common/stat_text.hpp"
#include "ui/framework/extension_atlas.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"

REGISTER_ITEM(CharacterStatusEntity);

void CharacterStatusEntity::Initialize(const TableData_Basicstatusgrowth& _data, int32_t _nOffset) {
  m_basicData = &_data;
  m_nOffset = _nOffset;
  ShowValues();
  ShowPrice();
  ShowState();
  InitializeGuide();
}

void CharacterStatusEntity::ShowValues() {
  const StatusDataManager& status = StatusDataManager::Instance();
  const StatusType stat = m_basicData->SetStatus;
  const bool isNumber = status.IsNumberMeasure(stat), isMax = status.IsMaxStatusLevel(stat);
  const auto value = [&](int32_t _offset) {
    return isNumber ? status.GetStatusRealizeValueBigIntegerMeasure(stat, _offset)
                    : status.GetStatusRealizeValueDoubleMeasure(stat, _offset);
  };
  m_statusName->SetCustomText(StatText::Name(stat) + " Lv " + std::to_string(status.GetStatusLevel(stat)));
  m_currentStatusValue->SetCustomText(value(0));
  m_nextStatusValue->SetCustomText(value(m_nOffset));
  m_nextStatusValue->SetActive(!isMax);
  m_arrowIcon->SetActive(!isMax);
  if (const auto row = TableManager::Status::GetCharacterStatus(stat)) m_statusIcon->SetAtlas(AtlasType::UIICON, row->Icon);
}

void CharacterStatusEntity::ShowPrice() {
  const std::string price = StatusDataManager::Instance().GetStatusPriceMeasure(m_basicData->SetStatus, m_nOffset);
  m_priceText->SetCustomText(price);
  m_priceText_notEnough->SetCustomText(price);
  const CurrencyType currency = m_basicData->RequireCurrency;
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon, currency, false);
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon_notEnough, currency, false);
  m_specialBtnBackground->SetActive(currency != CurrencyType::Gold);
  m_specialBtnCurrencyBackground->SetActive(currency != CurrencyType::Gold);
}

void CharacterStatusEntity::ShowState() {
  if (!m_basicData) return;
  const StatusDataManager& status = StatusDataManager::Instance();
  const StatusType stat = m_basicData->SetStatus;
  const QuestUserData condition(m_basicData->Condition);
  const bool isOpen = condition.IsPossibleClear(), isMax = status.IsMaxStatusLevel(stat);
  const bool isTooDear = isOpen && !isMax && !status.IsPossibleStatusUpgrade(stat, m_nOffset);
  m_disable->SetActive(!isOpen);
  m_lock->SetActive(!isOpen);
  m_enable->SetActive(isOpen);
  m_enableParent->SetActive(isOpen && !isTooDear);
  m_notenough->SetActive(isTooDear);
  m_maximum->SetActive(isMax);
  if (!isOpen) m_conditionText->SetCustomText(condition.GetLocalize());
  m_enableParent->SetStopCondition(
      [stat, offset = m_nOffset] { return !StatusDataManager::Instance().IsPossibleStatusUpgrade(stat, offset); });
  m_redDot->Set({stat, m_nOffset});
}

// Rows are used again for other stats: the finger must never stay with the row.
void CharacterStatusEntity::InitializeGuide() {
  const auto emphasis = [this] {
    switch (m_basicData->SetStatus) {
      case StatusType::Attack: return QuestEmphasisType::AttackStatusUpgradeButton;
      case StatusType::MaxHealthPoint: return QuestEmphasisType::MaxHealthPointStatusUpgradeButton;
      case StatusType::EnemyKillHealing: return QuestEmphasisType::EnemyKillHealingStatusUpgradeButton;
      default: return QuestEmphasisType::None;
    }
  }();
  Utils::GetOrAddComponent<QuestGuidePointerEvent>(*m_buttonParent).SetEmphasisType(emphasis);
}

void CharacterStatusEntity::OnClick_Upgrade() {
  StatusDataManager::Instance().Send_StatusLevelUpgrade(m_basicData->SetStatus, m_nOffset, Action<>(this, [this] {
                                                          m_iconParticle->PlayParticle();
                                                          Tween::Pop(*m_currentStatusValue);
                                                        }));
}
