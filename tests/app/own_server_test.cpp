#include "app/own_server.hpp"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

namespace {
constexpr int Games = 4;

// A game of its own: notes where it found the server, and stays until all others have found theirs.
pid_t StartGame(const std::filesystem::path& _folder, int _number) {
  const pid_t game = fork();
  if (game != 0) return game;
  OwnServer server(_folder, true);
  WriteFile(_folder / ("game-" + std::to_string(_number)), server.Address());
  for (int other = 0; other < Games; other++)
    while (!std::filesystem::exists(_folder / ("game-" + std::to_string(other)))) std::this_thread::sleep_for(std::chrono::milliseconds(5));
  _exit(0);
}

TEST(OwnServer, IsOneForAllGamesThatStartAtOnce) {
  const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("own-server-" + std::to_string(getpid()));
  std::vector<pid_t> games;
  for (int number = 0; number < Games; number++) games.push_back(StartGame(folder, number));
  for (const pid_t game : games) waitpid(game, nullptr, 0);
  const std::string address = ReadFileIfThere(folder / "game-0").value_or("");
  EXPECT_TRUE(address.starts_with("http://127.0.0.1:") && !address.ends_with(":0")) << address;
  for (int number = 1; number < Games; number++) EXPECT_EQ(ReadFileIfThere(folder / ("game-" + std::to_string(number))), address);
  std::filesystem::remove_all(folder);
}
}
