#pragma once
#include "base/action.hpp"
#include "base/event.hpp"
#include "core/singleton_data.hpp"
#include "net/protocol/meta_requests.hpp"

// Game passes: roads of steps that the player's progress reaches, each with a free reward and a second one, for a film or for
// those who have come to the end of the pass before. A pass's steps come in rising order of their goals.
class GamePassManager : public SingletonData<GamePassManager> {
 public:
  static inline Event<> OnImportEvent;  // the server sent all of them anew

  void Account_Initialize(const SGamepassData& _passData);
  void Initialize_Enter();  // asks for them

  const List<int32_t>& GroupIDList() const { return m_data.groupids; }
  const SPass* GetPass(int32_t _passID) const;         // null: it does not run
  const DateTime* GetDateTime(int32_t _passID) const;  // null: it has no end

  int64_t GetCurrentScore(int32_t _passID) const;       // by the game's own count, ahead of the server's
  int32_t GetCurrentScoreIndex(int32_t _passID) const;  // the last step that is reached; -1: none
  static int64_t GoalOf(const SPassScore& _step);
  bool IsPassCompleteAll(int32_t _passID) const;
  bool IsPassRedDotEnable(int32_t _passID) const;  // something can be taken
  bool IsGroupRedDotEnable(int32_t _groupID) const;
  bool IsPassTotalRedDotEnable() const;

  // What was gained is shown. One claim at a time; those meanwhile are dropped.
  void PurchaseItems_Free(int32_t _passID, Action<> _onComplete);  // all that are reached
  void PurchaseItems_Pay(int32_t _passID, Action<> _onComplete);
  void PurchaseItem_AD(int32_t _passID, int32_t _detailID, Action<> _onComplete);  // one, after a film

 private:
  bool InitInstance() override;
  void OnServerChange(ServerChangeType _type);
  List<int32_t> Waiting(int32_t _passID, int32_t SPassScore::*_taken) const;
  template <class Request, class Reply>
  void TakeAll(const Operation<Request, Reply>& _operation, int32_t _passID, int32_t SPassScore::*_taken, Action<> _onComplete);
  void OnTaken(int32_t _passID, const std::optional<SProperty>& _gain, const List<SPassScore>& _steps, const Action<>& _onComplete);

  SGamepassData m_data;
  bool m_isPurchasing = false;
};
