#pragma once
#include "server/store/player_state.hpp"
#include "server/web/hub.hpp"

#include <deque>
#include <set>

namespace Server {

// Chat in channels, each a language and a number. Whoever enters one gets its last lines.
class ChatHub : public Hub {
 public:
  explicit ChatHub(Services& _services) : Hub(_services) {}
  void DeleteLines(int64_t _player);  // of a deleted player; within a transaction

 private:
  using Channel = std::pair<LanguageCode, int32_t>;
  void OnMessage(const std::shared_ptr<HubLine>& _line, const std::string& _name, std::string_view _message) override;
  void OnLeave(const HubLine& _line) override;
  void SignIn(const std::shared_ptr<HubLine>& _line, const ReqChathubLogin& _request);
  void Enter(HubLine& _line, const ReqChathubEnter& _request);
  void Speak(HubLine& _line, const ReqChathubSend& _request);
  Channel FreeChannel(LanguageCode _language) const;

  std::map<Channel, std::set<int64_t>> m_present;
  std::map<int64_t, std::deque<double>> m_spoken;  // when each player spoke last
};

}
