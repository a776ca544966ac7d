#pragma once
#include "balance/index/passes.hpp"
#include "core/singleton_component.hpp"
#include "net/protocol/meta_requests.hpp"

// One of the two rows of presents for buyers, as far as the server has opened it.
struct PurchaseTrack {
  RowPtr<TableData_Purchaseevent> row;
  int32_t due = 0, taken = 0;  // presents that may be taken, those taken before included

  bool HasPresent() const { return taken < due; }
  bool IsTakeCompleteAll() const { return taken >= row->MaxCount; }
  bool IsPurchaseComplete() const { return row->EventType == TableData::PurchaseEvent::EventType::First ? due > 0 : due >= row->MaxCount; }
};

// Presents for the first purchase, one a day, and for every further one. The server counts; this shows and claims.
class PurchaseEventManager : public SingletonComponent<PurchaseEventManager> {
 public:
  using EventType = TableData::PurchaseEvent::EventType;
  static inline Event<> OnRefreshEvent;

  void InitializePurchaseEvent(const SPurchaseEvent& _event);
  void CheckForNewPurchase();  // something was bought, or a trial was won that may open one

  std::vector<PurchaseTrack> Tracks() const;  // those that run, in the order of their buttons
  std::optional<PurchaseTrack> Find(EventType _type) const;
  void ShowPopup(EventType _type);  // as the server sees it just now
  void TakeRewards(EventType _type);

 private:
  void AwakeInstance() override;
  void OnQuest(ConditionType _type);
  template <class Request, class Reply>
  void Take(const Operation<Request, Reply>& _operation);

  SPurchaseEvent m_event;
  int32_t m_clearedStage = 0;  // when the server was last asked
  bool m_isTaking = false;

  FIELDS(PurchaseEventManager, SingletonComponent<PurchaseEventManager>);
};
