#include "core/data_storage.hpp"
#include "core/restart.hpp"
#include "engine/http/http_request.hpp"
#include "engine/http/local_server.hpp"
#include "engine/scene/world.hpp"
#include "net/account_data_manager.hpp"
#include "net/network_manager.hpp"

#include <gtest/gtest.h>

using namespace DataStorage::Option_Settings;

TEST(Language, StaysWhenTheNewTextsAreBroken) {
  World world;
  LocalServer server([](const LocalServer::Request& _request) {
    const bool areTexts = _request.path.find("Localize") != std::string::npos;
    return LocalServer::Ok(areTexts ? "no archive" : R"({"result":0})");
  });
  NetworkManager::Instance().SetCurrentAddress(server.Address());
  NetworkManager::Instance().Initialize();
  SaveLanguageCode(LanguageCode::EN);
  std::optional<bool> isChanged;
  AccountDataManager::Instance().Send_SetLanguage(LanguageCode::KR, [&](bool _isChanged) { isChanged = _isChanged; });
  do {
    world.RunFrame(1 / 60.0);
    if (HttpRequest::IsAnyUnderWay()) HttpRequest::WaitForNews(1);
  } while (!NetworkManager::Instance().IsIdle());
  EXPECT_EQ(server.TakePaths().size(), 2u);
  EXPECT_EQ(isChanged, false);
  EXPECT_EQ(LoadLanguageCode(), LanguageCode::EN);
  ReleaseManagers();
}
