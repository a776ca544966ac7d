#include "net/game_hub_manager.hpp"

#include "engine/scene/world.hpp"
#include "net/account_data_manager.hpp"

void GameHubManager::ConnectToServer() {
  hubConnection.Connect(gameHubAddress, {this, &GameHubManager::OnOpen},
                        {this, [this](const std::string& _message) { OnMessage(_message); }});
}
void GameHubManager::OnFrame() { hubConnection.Update(World::Current().Time().realDelta); }
void GameHubManager::ReleaseInstance() {
  hubConnection.Close();
  OnServerChangeEvent.Clear();
}

void GameHubManager::OnOpen() {
  ReqGamehubLogin login;
  login.token = AccountDataManager::Instance().UserToken();
  hubConnection.Send(login);
}

void GameHubManager::OnMessage(const std::string& _message) {
  const std::string name = NameOfHubMessage(_message);
  if (name == "ResGamehubLogin") LogInfo("Success Game Hub Login : " + std::to_string(ReadHubMessage<ResGamehubLogin>(_message).result));
  if (name == "ResGamehubChange") OnServerChangeEvent.Raise(ReadHubMessage<ResGamehubChange>(_message).type);
}
