#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "net/protocol/social_requests.hpp"

// The letter box: general mail and parcels, as the server last sent them, and whether anything came since they were read.
class PostDataManager : public SingletonData<PostDataManager> {
 public:
  static inline Event<> OnNewPostEvent;

  void Send_Enter(Action<bool> _onCallback);  // asks for all mail; false: it failed, and the player has been told
  void Send_Receive(const List<int32_t>& _postids, Action<> _onCallback);
  void Send_Check();

  const List<SPost>& GetGenericPostList() const { return m_genericPostList; }
  const List<SPost>& GetPurchasePostList() const { return m_purchasePostList; }
  static bool IsReceivable(const SPost& _post);
  static bool IsAnyReceivable(const List<SPost>& _posts);
  bool GetPossibleReceivePost() const { return IsAnyReceivable(m_genericPostList) || IsAnyReceivable(m_purchasePostList); }

  bool HasNews() const { return m_receiveNewPost || GetPossibleReceivePost(); }
  void SetReceiveNewPost(bool _enable);
  void SetAlert(const List<NewAlertType>& _alerts);  // which many replies carry

 private:
  bool InitInstance() override;
  void ReleaseInstance() override { OnNewPostEvent.Clear(); }
  void OnServerChange(ServerChangeType _type);

  List<SPost> m_genericPostList, m_purchasePostList;
  bool m_receiveNewPost = false;
};
