#include "meta/surprise_shop_manager.hpp"

#include "core/time_manager.hpp"
#include "meta/shop_manager.hpp"
#include "modes/stage_normal_manager.hpp"
#include "net/network_manager.hpp"
#include "net/protocol/encode.hpp"
#include "progress/quest_data_manager.hpp"
#include "progress/running_events.hpp"

RUNNING_EVENT(SurpriseShop, [](int32_t) { return !SurpriseShopManager::Instance().Opens().empty(); });

void SurpriseShopManager::AwakeInstance() { ListenAlways(QuestDataManager::OnChangeQuestEvent, &SurpriseShopManager::OnQuest); }
void SurpriseShopManager::OnQuest(ConditionType _type) {
  if (_type == ConditionType::DungeonClear || _type == ConditionType::MainUIEntry) CheckSurpriseShopCondition();
}

void SurpriseShopManager::SetAccount_Initialize(const SSurpriseShopData& _data) {
  m_scores = _data.scores;
  m_opens = _data.opens;
  for (const SSurpriseShopScore& score : m_scores) QuestDataManager::Instance().ImportScore(score.uniqueid, score.amount);
  RunningEvents::OnChangeEvent.Raise();
}

std::vector<SSurpriseShopItem> SurpriseShopManager::Opens() const {
  std::vector<SSurpriseShopItem> opens(m_opens.begin(), m_opens.end());
  const DateTime now = TimeManager::Instance().GetServerNow();
  std::erase_if(opens, [now](const SSurpriseShopItem& _offer) { return !_offer.ispurchase && _offer.endtime <= now; });
  return opens;
}

void SurpriseShopManager::CheckSurpriseShopCondition() {
  if (m_isCheckCondition) return;
  List<int32_t> reached;
  for (const SSurpriseShopScore& score : m_scores)
    if (QuestUserData(score.uniqueid).IsPossibleClear()) reached.push_back(score.tableid);
  if (reached.empty()) return;
  m_isCheckCondition = true;
  ReqSurpriseShopUnlock request;
  request.tableids = SHelper_Encode::IntList(reached);
  NetworkManager::Instance().Send(SurpriseShop_Unlock, NetworkWait::Shown, request,
                                  {this, [this, reached](const ResSurpriseShopUnlock& _reply) { Import(_reply, reached); }},
                                  {this, [this](ErrorCode) { m_isCheckCondition = false; }});
}

void SurpriseShopManager::Import(const ResSurpriseShopUnlock& _reply, const List<int32_t>& _asked) {
  m_isCheckCondition = false;
  for (const SSurpriseShopItem& offer : _reply.surpriseopenitems) {
    std::erase_if(m_opens.Edit(), [&](const SSurpriseShopItem& _old) { return _old.tableid == offer.tableid; });
    m_opens.push_back(offer);
    StageNormalManager::Instance().SetSurpriseShop(offer.tableid);
  }
  // Those that the server did not open wait for its next list, else they would be asked for again and again.
  std::erase_if(m_scores.Edit(),
                [&](const SSurpriseShopScore& _score) { return std::ranges::find(_asked, _score.tableid) != _asked.end(); });
  RunningEvents::OnChangeEvent.Raise();
}

void SurpriseShopManager::Send_SurpriseShop_Enter(Action<> _onCallback) {
  const auto entered = [this, _onCallback](const ResSurpriseShopEnter& _reply) {
    SetAccount_Initialize(_reply.surpriseshop);
    _onCallback();
  };
  NetworkManager::Instance().Send(SurpriseShop_Enter, NetworkWait::Shown, {}, {this, entered});
}

void SurpriseShopManager::PurchaseFree_Check(int32_t _tableid) {
  ReqSurpriseShopPurchaseFree request;
  request.tableid = _tableid;
  const auto bought = [this](const ResSurpriseShopPurchaseFree& _reply) {
    std::erase_if(m_opens.Edit(), [&](const SSurpriseShopItem& _offer) { return _offer.tableid == _reply.surpriseopenitem.tableid; });
    OnBoughtEvent.Raise();
    RunningEvents::OnChangeEvent.Raise();
    ShopManager::ShowPurchase(_reply.gain, _reply.newalerts);
  };
  NetworkManager::Instance().Send(SurpriseShop_PurchaseFree, NetworkWait::Shown, request, {this, bought});
}
