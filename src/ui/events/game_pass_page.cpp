#include "ui/events/game_pass_page.hpp"

#include "balance/index/passes.hpp"
#include "base/numbers.hpp"
#include "core/time_manager.hpp"
#include "ui/events/time_until.hpp"

REGISTER(Component, GamePassRewardSlot);
REGISTER_ITEM(GamePassContentEntity);
REGISTER(Component, GamePassMainEntity);

using enum GamePass::PurchaseType;

static GamePassManager& Passes() { return GamePassManager::Instance(); }

void GamePassRewardSlot::SetPurchaseState(GamePass::PurchaseType _state) {
  m_Lock->SetActive(_state == PurchaseDisable_Lock);
  m_Complete->SetActive(_state == Purchased);
  m_Button->SetActive(_state == PurchaseEnable);
}

void GamePassContentEntity::Initialize(GamePassMainEntity& _page, int32_t _index) {
  m_ParentEntity = &_page;
  const SPass* pass = Passes().GetPass(_page.ID());
  if (!pass) return;
  const SPassScore& step = pass->scores[static_cast<size_t>(_index)];
  m_detailID = step.detailid;
  ShowRewards(step);
  const float fill = _page.FillOf(_index);
  m_Slider->SetValue(fill);
  m_Stage_Lock->SetActive(fill < 0.5f);
  m_Stage_Unlock->SetActive(fill >= 0.5f);
  for (const Ref<LocalizeString>& text : {m_Stage_LockText, m_Stage_UnlockText})
    text->SetCustomText(GroupedText(GamePassManager::GoalOf(step)));
  m_AdIcon->SetActive(_page.IsAd());
}

void GamePassContentEntity::ShowRewards(const SPassScore& _step) {
  m_FreePurchaseType = m_ParentEntity->StateOf(_step, true);
  m_PayPurchaseType = m_ParentEntity->StateOf(_step, false);
  if (const auto row = TableManager::GamePass::FindDetailWithIDs(m_ParentEntity->ID(), _step.detailid)) {
    m_FreeSlot->Initialize(row->FreeReward);
    m_PaySlot->Initialize(row->PayReward);
  }
  const auto show = [](GamePassRewardSlot& _slot, Node& _dim, Node& _redDot, GamePass::PurchaseType _state) {
    _slot.SetPurchaseState(_state);
    _dim.SetActive(_state != PurchaseEnable && _state != None);
    _redDot.SetActive(_state == PurchaseEnable);
  };
  show(*m_FreeSlot, *m_FreeDim, *m_FreeRedDot, m_FreePurchaseType);
  show(*m_PaySlot, *m_PayDim, *m_PayRedDot, m_PayPurchaseType);
}

void GamePassContentEntity::OnClick(bool _isFree) {
  if ((_isFree ? m_FreePurchaseType : m_PayPurchaseType) != PurchaseEnable) return;
  if (_isFree) m_ParentEntity->GetAllPass_Free();
  else if (m_ParentEntity->IsAd()) m_ParentEntity->GetPassItem_AD(m_detailID);
  else m_ParentEntity->GetAllPass_Pay();
}

void GamePassMainEntity::Initialize(int32_t _id) {
  m_ID = _id;
  const SPass* pass = Passes().GetPass(_id);
  const auto row = TableManager::GamePass::FindBaseWithBaseID(_id);
  if (!pass || !row) return;
  m_CurrentScoreIndex = Passes().GetCurrentScoreIndex(_id);
  m_CurrentToNextScoreRatio = WayToNext();

  m_Banner->SetAtlas(AtlasType::UICONTENTS, row->BGResource);
  m_TitleText->SetLocaleKey(row->Name);
  m_DescText->SetLocaleKey(row->Decs);
  m_ScoreText->SetLocaleKey(row->ScoreName, {GroupedText(Passes().GetCurrentScore(_id))});
  m_MileageBox->SetActive(row->Mileage > 0);
  m_mileageText->SetCustomText("+" + GroupedText(row->Mileage));
  m_AdDelLink->GetNode().SetActive(IsAd());
  if (IsAd()) m_AdDelLink->Initialize();
  m_AdIcon->SetActive(IsAd());
  m_PayIcon->SetActive(row->PriceType == PriceType::RealMoney);
  m_PrePurchaseLock->SetActive(row->PriceType == PriceType::RealMoney && !pass->ispay);

  m_IsTimeOver = false;
  m_TimeOverLock->SetActive(false);
  m_DateTimeBox->SetActive(Passes().GetDateTime(_id) != nullptr);
  UpdateDateTime();
  m_ScrollContent->TryListUpdate(static_cast<int32_t>(pass->scores.size()));
}

void GamePassMainEntity::Select() { m_ScrollContent->SelectedItemIndex(std::max(m_CurrentScoreIndex, 0)); }

bool GamePassMainEntity::IsAd() const {
  const auto row = TableManager::GamePass::FindBaseWithBaseID(m_ID);
  return row && row->PriceType == PriceType::AD;
}

GamePass::PurchaseType GamePassMainEntity::StateOf(const SPassScore& _step, bool _isFree) const {
  const auto row = TableManager::GamePass::FindBaseWithBaseID(m_ID);
  const SPass* pass = Passes().GetPass(m_ID);
  if ((_isFree ? _step.freestep : _step.paystep) > 0) return Purchased;
  if (!_isFree && !IsAd() && row->PriceType != PriceType::RealMoney) return None;
  if (GamePassManager::GoalOf(_step) > Passes().GetCurrentScore(m_ID)) return PurchaseDisable_Lock;
  return _isFree || IsAd() || pass->ispay ? PurchaseEnable : PurchaseDisable;
}

// From the last goal that was reached to the next one.
float GamePassMainEntity::WayToNext() const {
  const SPass* pass = Passes().GetPass(m_ID);
  const auto next = static_cast<size_t>(m_CurrentScoreIndex + 1);
  if (next >= pass->scores.size()) return 1;
  const int64_t from = next > 0 ? GamePassManager::GoalOf(pass->scores[next - 1]) : 0;
  const int64_t to = GamePassManager::GoalOf(pass->scores[next]);
  return 1 - static_cast<float>(to - Passes().GetCurrentScore(m_ID)) / static_cast<float>(to - from);
}

// A step stands in the middle of its part: the last one reached and the next share the way between them.
float GamePassMainEntity::FillOf(int32_t _index) const {
  const int32_t ahead = _index - m_CurrentScoreIndex;
  if (ahead < 0) return 1;
  if (ahead == 0) return std::min(m_CurrentToNextScoreRatio + 0.5f, 1.f);
  if (_index == 0) return m_CurrentToNextScoreRatio * 0.5f;
  return ahead == 1 ? std::max(m_CurrentToNextScoreRatio - 0.5f, 0.f) : 0;
}

void GamePassMainEntity::UpdateDateTime() {
  const DateTime* end = Passes().GetDateTime(m_ID);
  if (!end || m_IsTimeOver) return;
  m_DateTimeText->SetParam(TimeUntil(*end));
  m_IsTimeOver = *end <= TimeManager::Instance().GetServerNow();
  m_TimeOverLock->SetActive(m_IsTimeOver);
}

void GamePassMainEntity::GetAllPass_Free() {
  if (!m_IsTimeOver) Passes().PurchaseItems_Free(m_ID, {&OnChangeEvent, &Event<>::Raise});
}
void GamePassMainEntity::GetAllPass_Pay() {
  if (!m_IsTimeOver) Passes().PurchaseItems_Pay(m_ID, {&OnChangeEvent, &Event<>::Raise});
}
void GamePassMainEntity::GetPassItem_AD(int32_t _detailID) {
  if (!m_IsTimeOver) Passes().PurchaseItem_AD(m_ID, _detailID, {&OnChangeEvent, &Event<>::Raise});
}
