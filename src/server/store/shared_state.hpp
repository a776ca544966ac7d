#pragma once
#include "base/json.hpp"
#include "server/store/database.hpp"

#include <optional>

namespace Server {

// What belongs to no player: records by name. The operator may write them, too.
class SharedState {
 public:
  template <class T>
  static std::optional<T> Read(Database& _database, std::string_view _name) {
    auto row = _database.Query("select data from shared where name = ?", _name);
    return row.Next() ? std::optional<T>(FromJson<T>(row.Text(0))) : std::nullopt;
  }
  template <class T>
  static void Write(Database& _database, std::string_view _name, const T& _record) {
    _database.Run("insert or replace into shared values(?, ?)", _name, ToJson(_record));
  }
};

}
