#include "server/test_server.hpp"

// What one part of a transaction takes back is gone, with what others were to be told; the rest stands or falls together.
TEST(Saving, PartsFailAloneAndTheWholeTogether) {
  Server::Database database(":memory:", Server::Durability::Normal);
  database.Run("create table kept(number integer)");
  std::string told, takenBack;
  const auto write = [&](int64_t _number, bool _commits) {
    Server::Transaction part(database);
    database.Run("insert into kept values(?)", _number);
    database.AfterCommit([&told, _number] { told += std::to_string(_number); });
    database.IfTakenBack([&takenBack, _number] { takenBack += std::to_string(_number); });
    if (_commits) part.Commit();
  };
  const auto sum = [&] {
    auto row = database.Query("select coalesce(sum(number), 0) from kept");
    row.Next();
    return row.Number(0);
  };
  for (const bool isSaved : {false, true}) {
    Server::Transaction whole(database);
    write(1, true);
    write(2, false);
    write(4, true);
    EXPECT_EQ(sum(), 5);
    EXPECT_EQ(told, "");
    if (isSaved) whole.Commit();
  }
  EXPECT_EQ(sum(), 5);
  EXPECT_EQ(told, "14");
  EXPECT_EQ(takenBack, "2412") << "the newest first, and nothing that was saved";
}

// Memory never knows more than the database: neither of a player nor of his place.
TEST(Saving, ARefusedRequestLeavesNoTrace) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  const int64_t id = client.Load().player.playerid;
  Server::Services& parts = server.Parts();
  const SPlayer who = parts.players.Look(id).player;
  const auto enter = [&](int64_t _power, bool _commits) {
    Server::Transaction transaction(parts.database);
    parts.follow();
    parts.boards.Enter(who, ContentsType::TotalPower, _power);
    Server::PlayerState state = parts.players.Find(id);
    state.currency[CurrencyType::Gold] = _power;
    parts.players.Save(std::move(state));
    if (_commits) transaction.Commit();
  };
  enter(5000, true);
  enter(9000, false);
  EXPECT_EQ(parts.players.Look(id).currency.at(CurrencyType::Gold), 5000);
  EXPECT_EQ(parts.boards.PlaceOf(who, ContentsType::TotalPower)->rankpoint.ToBigInteger(), 5000);
}

// What players have paid for lasts, though it now counts for another stat.
TEST(Saving, StarFeathersOfOldRecordsRaiseDamage) {
  TestServer server;
  TestClient client(server);
  client.SignIn("somebody");
  const int64_t id = client.Load().player.playerid;
  Server::Services& parts = server.Parts();
  const char* saved = R"([{"tableid":1002,"lv":5,"lovep":70,"transcendence":{"AttackPercentPlus":30,"BossDamage":4}},{"tableid":1003}])";
  parts.database.Run("insert or replace into states values(?, 'companions', 1, ?)", id, saved);
  parts.players.ForgetAll();
  const SCompanion wren = parts.players.Look(id).companions[0];
  EXPECT_EQ(wren.transcendence, (Levels{{StatusType::Damage, 30}, {StatusType::BossDamage, 4}}));
  EXPECT_EQ(wren.lovep, 70);
}
