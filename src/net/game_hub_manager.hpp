#pragma once
#include "core/singleton_component.hpp"
#include "net/hub_client.hpp"

// Hears from the server that a part of the player's state has changed there. Whoever holds that part listens and asks for it
// again.
class GameHubManager : public SingletonComponent<GameHubManager> {
 public:
  static inline Event<ServerChangeType> OnServerChangeEvent;

  void SetAddress(const std::string& _address) { gameHubAddress = _address; }
  void ConnectToServer();
  void CloseToServer() { hubConnection.Close(); }

 private:
  void OnFrame() override;
  void OnOpen();
  void OnMessage(const std::string& _message);
  void ReleaseInstance() override;

  std::string gameHubAddress;
  HubClient hubConnection{"Game Hub"};

  FIELDS(GameHubManager, SingletonComponent<GameHubManager>);
};
