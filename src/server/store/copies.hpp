#pragma once
#include "base/date_time.hpp"

#include <filesystem>
#include <future>
#include <optional>
#include <string>
#include <vector>

// Copies of a database: each is a file that can take its place.
namespace Server::Copies {

// Others may go on writing meanwhile. An older copy is replaced only by a whole one. Throws when there is no room for two.
void Make(const std::filesystem::path& _database, const std::filesystem::path& _copy);

// A database without damage; also one that a server has just left. Throws where that cannot be said, as on a full disk.
bool IsWhole(const std::filesystem::path& _file);

// Nobody may have the database open. What was there is kept beside it; its path is returned. Throws for a copy that is not
// whole, and changes nothing then.
std::filesystem::path Restore(const std::filesystem::path& _copy, const std::filesystem::path& _database);

// For players who have nobody to look after their file: the newest copy takes the place of one that is damaged, empty or gone.
// Returns the copy's time, by this computer's clock. Throws for a damaged one without a copy.
std::optional<DateTime> Heal(const std::filesystem::path& _database);

}

namespace Server {

// A copy for each day, the last seven, in the folder "copies" beside the database. Days are those of the server's clock.
class DailyCopies {
 public:
  explicit DailyCopies(std::filesystem::path _database);

  void Follow(DateTime _now);  // each second: makes that of today at the start and at four o'clock, beside everything else
  void Renew(DateTime _now);   // that of today, at once
  std::optional<std::filesystem::path> FindNewest(DateTime _now) const;  // whole one

 private:
  std::filesystem::path FileOf(DateTime _day) const;
  std::vector<std::filesystem::path> NewestFirst(DateTime _now) const;
  void Make(DateTime _now) const;

  const std::filesystem::path m_database, m_folder;
  std::future<void> m_underWay;
  std::optional<DateTime> m_lastLook;
};

}
