#include "ui/growth/character_enchant_status_entity.hpp"

#include "balance/index/status.hpp"
#include "core/utils.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/tween.hpp"
#include "growth/overleap_data_manager.hpp"
#include "growth/status_data_manager.hpp"
#include "ui/common/stat_text.hpp"
#include "ui/framework/extension_atlas.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"

REGISTER_ITEM(CharacterEnchantStatusEntity);

void CharacterEnchantStatusEntity::Initialize(const TableData_Enchantstatus& _data, int32_t _offset) {
  m_basicData = &_data;
  m_offset = _offset;
  const OverleapDataManager& overleap = OverleapDataManager::Instance();
  const StatusType stat = _data.StatusType;
  const bool isNumber = StatusDataManager::Instance().IsNumberMeasure(stat), isMax = overleap.IsMaxEnchantLevel(stat);
  const auto value = [&](int32_t _more) {
    return isNumber ? overleap.GetEnchantStatusValueBigintegerMeasure(stat, _more)
                    : overleap.GetEnchantStatusValueDoubleMeasure(stat, _more);
  };
  m_statusName->SetCustomText(StatText::Name(stat) + " [" + std::to_string(overleap.GetEnchantStatusLevelCurrent(stat)) + "/" +
                              std::to_string(_data.EnchantMaxLevel) + "]");
  m_currentStatusValue->SetCustomText(value(0));
  m_nextStatusValue->SetCustomText(value(_offset));
  m_nextStatusValue->SetActive(!isMax);
  m_arrowIcon->SetActive(!isMax);
  if (const auto row = TableManager::Status::GetCharacterStatus(stat)) m_statusIcon->SetAtlas(AtlasType::UIICON, row->EnchantIcon);
  ShowPrice();
  ShowState();
  Utils::GetOrAddComponent<QuestGuidePointerEvent>(*m_enable).SetEmphasisType(
      stat == StatusType::Attack           ? QuestEmphasisType::StatusEnchantAttack
      : stat == StatusType::MaxHealthPoint ? QuestEmphasisType::StatusEnchantMaxHealthPoint
                                           : QuestEmphasisType::None);
}

void CharacterEnchantStatusEntity::ShowPrice() {
  const OverleapDataManager& overleap = OverleapDataManager::Instance();
  const std::string price = overleap.GetEnchantCostAllMeasure(m_basicData->StatusType, m_offset);
  m_priceText_enable->SetCustomText(price);
  m_priceText_disable->SetCustomText(price);
  const auto level = TableManager::Overleap::GetOverleapBasicWithLevel(overleap.GetOverleapLevel());
  if (!level) return;
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon_enable, level->CostRequireType, false);
  ExtensionAtlas::SetCurrencyIcon(*m_currencyIcon_disable, level->CostRequireType, false);
}

void CharacterEnchantStatusEntity::ShowState() {
  if (!m_basicData) return;
  const StatusType stat = m_basicData->StatusType;
  const auto canPay = [stat, offset = m_offset] { return OverleapDataManager::Instance().IsValidEnchantCostAll(stat, offset); };
  const auto isMax = [stat] { return OverleapDataManager::Instance().IsMaxEnchantLevel(stat); };
  m_enable->SetActive(canPay() || isMax());
  m_disable->SetActive(!canPay() && !isMax());
  m_maximum->SetActive(isMax());
  m_upgradeBtn->SetStopCondition([canPay, isMax] { return isMax() || !canPay(); });
  m_reddot->Set({stat, m_offset});
}

void CharacterEnchantStatusEntity::OnClick_Upgrade() {
  OverleapDataManager::Instance().Send_EnchantUp(m_basicData->StatusType, m_offset, Action<>(this, [this] {
                                                   m_iconParticle->PlayParticle();
                                                   Tween::Pop(*m_currentStatusValue);
                                                 }));
}
