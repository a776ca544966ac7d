#pragma once
#include "base/action.hpp"
#include "core/singleton_component.hpp"
#include "net/protocol/meta_requests.hpp"

// Surprise offers: waits until the goal of one is reached, lets the server open it, and announces it on the next quiet moment of
// the walk.
class SurpriseShopManager : public SingletonComponent<SurpriseShopManager> {
 public:
  static inline Event<> OnBoughtEvent;

  void SetAccount_Initialize(const SSurpriseShopData& _data);
  void CheckSurpriseShopCondition();
  void Send_SurpriseShop_Enter(Action<> _onCallback);  // nothing is called when it failed
  void PurchaseFree_Check(int32_t _tableid);

  std::vector<SSurpriseShopItem> Opens() const;  // those that can still be taken, or pay day by day

 private:
  void AwakeInstance() override;
  void OnQuest(ConditionType _type);
  void Import(const ResSurpriseShopUnlock& _reply, const List<int32_t>& _asked);

  List<SSurpriseShopScore> m_scores;
  List<SSurpriseShopItem> m_opens;
  bool m_isCheckCondition = false;  // the server is being asked

  FIELDS(SurpriseShopManager, SingletonComponent<SurpriseShopManager>);
};
