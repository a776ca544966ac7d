#include "app/client.hpp"
#include "base/errors.hpp"
#include "base/file.hpp"
#include "base/paths.hpp"
#include "core/game_manager.hpp"
#include "core/game_scene_manager.hpp"
#include "core/prefs_manager.hpp"
#include "core/screens.hpp"
#include "core/singleton_data.hpp"
#include "engine/ui/extension_button.hpp"
#include "net/gen_sync_data_manager.hpp"
#include "script/target.hpp"

#include <SDL.h>
#include <gtest/gtest.h>
#include <malloc.h>
#include <unistd.h>

#include <optional>

namespace {
constexpr int MostFrames = 3600;

// From wherever the game is into its main scene, at once where it can.
void Enter(Client& _client) {
  for (int frame = 0; frame < MostFrames && !GameSceneManager::IsMainScene(); frame++) {
    _client.WaitForAnswers();
    if (Screens::Get().IsOpen("StartPressPopup")) FindTarget("StartPressPopup.OnClick_Start").Get<ExtensionButton>()->Click();
    if (Screens::Get().IsOpen("OpeningPopup")) FindTarget("OpeningPopup.m_skipBtn").Get<ExtensionButton>()->Click();
    _client.RunFrame(1 / 60.0);
  }
  ASSERT_TRUE(GameSceneManager::IsMainScene());
}

size_t UsedMemory() {
  const struct mallinfo2 memory = mallinfo2();
  return memory.uordblks + memory.hblkhd;
}

class ClientTest : public testing::Test {
 protected:
  ClientTest() {
    options.isHeadless = true;
    options.isForScript = true;
    options.data = std::filesystem::temp_directory_path() / ("client-" + std::to_string(getpid()));
    Paths::UseFolder(options.data);
    PrefsManager::DeleteAll();
  }
  ~ClientTest() override {
    client.reset();
    SingletonData<>::ReleaseSingletons();                          // a program has one game, and leaves the rest to its end
    const FileLock serverHasEnded(Paths::Data() / "server/lock");  // until then it writes
    std::filesystem::remove_all(options.data);
  }

  Options options;
  std::optional<Client> client;
};

TEST_F(ClientTest, RestartsLeaveNothingBehind) {
  client.emplace(options);
  size_t before = 0;
  for (int restart = 0; restart < 50; restart++) {
    Enter(*client);
    if (restart == 10) before = UsedMemory();
    GameManager::Restart(true);
    while (GameSceneManager::IsMainScene()) client->RunFrame(1 / 60.0);
  }
  Enter(*client);
  EXPECT_LT(UsedMemory(), before + 150'000);  // tables and buffers still grow once or twice; one lost screen a restart is far more
}

// Whoever has fallen by then is paid, whether or not the game would have told so soon.
TEST_F(ClientTest, TheLastKillsAreKeptWhenItEnds) {
  int32_t kills = 0;
  for (int start = 0; start < 3; start++) {
    client.emplace(options);
    Enter(*client);
    EXPECT_EQ(GenSyncDataManager::Instance().KillCount(), kills);
    for (int frame = 0; frame < MostFrames && GenSyncDataManager::Instance().KillCount() < kills + 3; frame++) {
      client->WaitForAnswers();
      client->RunFrame(1 / 60.0);
    }
    Client::interruptedBy = SIGTERM;
    EXPECT_TRUE(client->IsOver());
    kills = GenSyncDataManager::Instance().KillCount();
    client.reset();
    Client::interruptedBy = 0;
  }
  EXPECT_GE(kills, 9);
}

TEST_F(ClientTest, EndsWithItsWindow) {
  options.isHeadless = false;
  client.emplace(options);
  client->RunFrame(1 / 60.0);
  EXPECT_FALSE(client->IsOver());
  SDL_Event close{.type = SDL_QUIT};
  SDL_PushEvent(&close);
  client->RunFrame(1 / 60.0);
  EXPECT_TRUE(client->IsOver());
}
}
