#pragma once
#include "server/store/database.hpp"

#include <functional>

// The tables of players.db. They carry a version: the number of steps that made them. Steps are added at the end of the list
// in tables.cpp, never changed.
namespace Server::Tables {

int64_t VersionOf(Database& _database);
enum class Age { New, Older, OfToday };  // New: nothing is there yet
Age AgeOf(Database& _database);          // throws DatabaseError for tables of a newer server

// Does the steps that are missing, each whole or not at all.
void Renew(Database& _database);

}
