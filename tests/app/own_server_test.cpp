#include "app/own_server.hpp"

#include "engine/http/http_request.hpp"

#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <thread>

namespace {
constexpr int Games = 4;

// What a game hears that asks once a frame: an address, or why there is none.
std::string Ask(OwnServer& _server) try {
  for (;; std::this_thread::sleep_for(std::chrono::milliseconds(1)))
    if (const std::string address = _server.Address(); !address.empty()) return address;
} catch (const std::exception& error) {
  return error.what();
}

// It notices within a second that nobody plays any more.
void EndServer(const std::filesystem::path& _folder) {
  while (!FileLock(_folder / "lock", FileLock::Alone, false).IsHeld()) std::this_thread::sleep_for(std::chrono::milliseconds(5));
}

// For a server that no longer has a folder, or a lock in it. It has a few seconds.
void WaitForSilence(const std::string& _address) {
  for (int attempt = 0; attempt < 1000; attempt++, std::this_thread::sleep_for(std::chrono::milliseconds(5))) {
    HttpRequest request = HttpRequest::Get(_address + "/nothing");
    while (!request.IsDone()) HttpRequest::WaitForNews(0.1);
    if (request.Reply().status == 0) return;
  }
  ADD_FAILURE() << _address << " still answers";
}

// The server writes there until it notices.
void Delete(const std::filesystem::path& _folder) {
  for (std::error_code error; std::filesystem::exists(_folder);) std::filesystem::remove_all(_folder, error);
}

// A game of its own: notes where it found the server, and stays until all others have found theirs.
pid_t StartGame(const std::filesystem::path& _folder, int _number) {
  const pid_t game = fork();
  if (game != 0) return game;
  OwnServer server(_folder, true);
  WriteFile(_folder / ("game-" + std::to_string(_number)), Ask(server));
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

TEST(OwnServer, TellsWhyItDoesNotStartAndTriesAgain) {
  const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("own-server-faults-" + std::to_string(getpid()));
  const struct {
    const char *file, *content, *reason;
  } faults[] = {{"clients/in the way", "", "clients"},
                {"server.json", R"({"porrt": 1})", "porrt"},
                {"server.json", R"({"address": "203.0.113.1"})", "cannot listen on 203.0.113.1"},
                {"players.db", "no players, but many letters", "damaged"}};
  for (const auto& fault : faults) {
    WriteFile(folder / fault.file, fault.content);
    OwnServer server(folder, true);
    for (int attempt = 0; attempt < 2; attempt++) EXPECT_NE(Ask(server).find(fault.reason), std::string::npos) << fault.reason;
    std::filesystem::remove_all(folder / *std::filesystem::path(fault.file).begin());
    if (&fault == std::end(faults) - 1) {
      EXPECT_TRUE(Ask(server).starts_with("http://127.0.0.1:")) << "it is mended";
    }
  }
  EndServer(folder);
  WriteFile(folder / "server.json", R"({"address": "127.0.0.2"})");  // for others; the game asks at home
  {
    OwnServer server(folder, true);
    HttpRequest request = HttpRequest::Get(Ask(server) + "/nothing");
    while (!request.IsDone()) HttpRequest::WaitForNews(0.1);
    EXPECT_EQ(request.Reply().status, 404) << request.Reply().error;
  }
  EndServer(folder);
  std::filesystem::remove_all(folder);
}

// Whoever wants a new beginning deletes the folder, before the last server has ended or even while he plays.
TEST(OwnServer, BeginsAnewWhereItsFolderWasDeleted) {
  const std::filesystem::path folder = std::filesystem::temp_directory_path() / ("own-server-deleted-" + std::to_string(getpid()));
  const std::string last = Ask(*std::make_unique<OwnServer>(folder, true));
  Delete(folder);
  {
    OwnServer server(folder, true);
    const std::string before = Ask(server);
    WaitForSilence(last);
    EXPECT_TRUE(std::filesystem::exists(folder / "port")) << "the last server has taken away what is not its own";
    EXPECT_TRUE(std::filesystem::exists(folder / "players.db-wal")) << "with it all that was saved would go";

    Delete(folder);
    WaitForSilence(before);
    server.OnLineLost();
    EXPECT_TRUE(Ask(server).starts_with("http://127.0.0.1:"));
    EXPECT_FALSE(FileLock(folder / "clients", FileLock::Alone, false).IsHeld()) << "the new server does not know that somebody plays";
  }
  EndServer(folder);
  Delete(folder);
}
}
