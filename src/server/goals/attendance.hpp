#pragma once
#include "server/people/player.hpp"

// Presents for coming back: each calendar counts the days on which a player came.
namespace Server {

void CountAttendance(Player& _player, DateTime _dayBefore);  // his new day has just begun
SAttendanceData AttendanceOf(const Player& _player);

}
