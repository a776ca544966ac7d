#pragma once
#include "core/helper_sound.hpp"
#include "growth/currency_data_manager.hpp"
#include "growth/helper_rewards.hpp"
#include "modes/timed_mode.hpp"

// A fight that costs tickets. What was won once can be swept: it pays again without a fight.
class Dungeon : public TimedMode {
 public:
  virtual void Sweep(int32_t _floor, int32_t _count) = 0;
  AdmissionTicketType Ticket() const { return GetRules().ticket; }

 protected:
  void OnAdmitted() override { Helper_Sound::Play_DungeonEntrySFX(); }

  template <class Reply>
  static std::vector<WealthValue> Take(const Reply& _reply) {
    CurrencyDataManager::Instance().SetAdmissionTicket(_reply.tickettype, _reply.ticketcount);
    Helper_Rewards::ImportReward(_reply.gain);
    return {_reply.gain.commons.begin(), _reply.gain.commons.end()};
  }
  template <class Request, class Reply>
  void SendSweep(const Operation<Request, Reply>& _operation, const Request& _request) {
    const auto swept = [this, count = _request.count](const Reply& _reply) { OnSwept(Take(_reply), count); };
    NetworkManager::Instance().Send(_operation, NetworkWait::Shown, _request, {this, swept});
  }

 private:
  void OnSwept(const std::vector<WealthValue>& _rewards, int32_t _count);
};
