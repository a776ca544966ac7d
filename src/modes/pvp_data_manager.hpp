#pragma once
#include "base/action.hpp"
#include "core/singleton_data.hpp"
#include "net/protocol/mode_requests.hpp"

// The player's points, place and tickets for duels, and the requests of their screens. Answers come only when all went well.
class PVPDataManager : public SingletonData<PVPDataManager> {
 public:
  void Send_Enter(Action<const ResPlayervsplayerEnter&> _callback);
  void Send_Choice(Action<const ResPlayervsplayerChoice&> _callback);
  void Send_Reroll(Action<const ResPlayervsplayerReroll&> _callback);
  void Send_Ticketcharge(Action<> _callback);

  const SPlayervsplayer& GetLastSPlayervsPlayer() const { return m_last; }
  void SetLastSPlayervsPlayer(const SPlayervsplayer& _state) { m_last = _state; }
  void BeginDay() { m_last.rerollcnt = m_last.chargecnt = 0; }

  static AdmissionTicketType GetTicketType();
  bool IsUseTicket() const;                                    // he has one
  bool IsPossibleBattle() const;                               // … and places are not being counted
  std::pair<CurrencyType, BigInteger> GetChargePrice() const;  // each one is dearer than the last
  int64_t GetChargesLeft() const;
  bool IsPossibleCharge() const;

 private:
  SPlayervsplayer m_last;
};
