#include "app/client.hpp"
#include "base/errors.hpp"
#include "base/file.hpp"
#include "base/paths.hpp"
#include "core/game_manager.hpp"
#include "core/game_scene_manager.hpp"
#include "core/screens.hpp"
#include "engine/ui/extension_button.hpp"
#include "script/target.hpp"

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

TEST(Restarts, LeaveNothingBehind) {
  Options options;
  options.isHeadless = true;
  options.isForScript = true;
  options.data = std::filesystem::temp_directory_path() / ("restarts-" + std::to_string(getpid()));
  Paths::UseFolder(options.data);
  std::optional<Client> client(options);
  size_t before = 0;
  for (int restart = 0; restart < 50; restart++) {
    Enter(*client);
    if (restart == 10) before = UsedMemory();
    GameManager::Restart(true);
    while (GameSceneManager::IsMainScene()) client->RunFrame(1 / 60.0);
  }
  Enter(*client);
  EXPECT_LT(UsedMemory(), before + 150'000);  // tables and buffers still grow once or twice; one lost screen a restart is far more
  client.reset();
  const FileLock serverHasEnded(Paths::Data() / "server/lock");  // until then it writes
  std::filesystem::remove_all(options.data);
}
}
