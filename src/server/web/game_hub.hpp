#pragma once
#include "server/web/hub.hpp"

namespace Server {

// Tells games that a part of their player's state has changed, so that they ask for it again. Until they do, it is told again
// after each sign-in: a line may be dying already.
class GameHub : public Hub {
 public:
  explicit GameHub(Services& _services) : Hub(_services) {}

  // Within a transaction; told after its commit, and never if it fails.
  void Push(int64_t _player, ServerChangeType _type);
  void PushAll(ServerChangeType _type);
  void DeliverAll();
  void Forget(int64_t _player);                          // a first load tells everything
  void Forget(int64_t _player, ServerChangeType _type);  // the game has asked

 private:
  void OnMessage(const std::shared_ptr<HubLine>& _line, const std::string& _name, std::string_view _message) override;
  void Deliver(int64_t _player);
};

}
