#include "ui/progress/quest_entity.hpp"

#include "base/numbers.hpp"
#include "engine/ui/scroll_content.hpp"
#include "progress/quest_data_manager.hpp"
#include "ui/common/linked_manager.hpp"
#include "ui/progress/quest_look.hpp"

REGISTER_ITEM(QuestEntity);

void QuestEntity::OnEnabled() { Listen(QuestDataManager::OnChangeQuestEvent, &QuestEntity::OnChange); }

void QuestEntity::OnChange(ConditionType _type) {
  if (m_userData.QuestTable() && _type == m_userData.CurrentStepType()) Initialize(m_listType, m_userData);
}

void QuestEntity::Initialize(QuestListType _listType, const QuestUserData& _quest) {
  m_listType = _listType;
  m_userData = _quest;
  const WealthValue reward = QuestLook::Reward(_quest);
  m_rewardSlot->Initialize(reward);
  m_rewardSlot->GetBase().SetAmount(reward.amount, false);
  m_title->SetCustomText(QuestLook::Title(_listType, _quest));
  ShowAmount();

  const bool isFinished = _quest.IsMaxStep(), isDone = _quest.IsPossibleClear();
  m_completeBtn->SetActive(isFinished);
  m_activeRewardBtn->SetActive(isDone);
  m_quickBtn->SetActive(!isFinished && !isDone && _quest.QuestTable()->ShortCut != LinkType::None);
  m_reddot->Set(_quest.Key());
}

void QuestEntity::ShowAmount() {
  const bool isShown = !m_userData.IsMaxStep() && m_userData.IsAmountShown();
  m_amount->SetActive(isShown);
  m_slider->SetActive(isShown);
  const int64_t amount = m_userData.GetAmount(), goal = m_userData.GetMaxAmount();
  m_amount->SetCustomText(GroupedText(amount) + "/" + GroupedText(goal));
  m_slider->SetValue(amount > 0 && goal > 0 ? std::min(static_cast<float>(amount) / static_cast<float>(goal), 1.0f) : 0);
}

void QuestEntity::OnClick_Reward() { QuestDataManager::Instance().Send_QuestTake(m_listType, m_userData.Key()); }
void QuestEntity::OnClick_Link() { LinkedManager::Linked(m_userData.QuestTable()->ShortCut); }
