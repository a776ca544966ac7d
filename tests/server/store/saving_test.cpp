#include "server/test_server.hpp"

// What one part of a transaction takes back is gone, with what others were to be told; the rest stands or falls together.
TEST(Saving, PartsFailAloneAndTheWholeTogether) {
  Server::Database database(":memory:", Server::Durability::Normal);
  database.Run("create table kept(number integer)");
  std::string told;
  const auto write = [&](int64_t _number, bool _commits) {
    Server::Transaction part(database);
    database.Run("insert into kept values(?)", _number);
    database.AfterCommit([&told, _number] { told += std::to_string(_number); });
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
}
