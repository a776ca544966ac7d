#include "server/goals/attendance.hpp"

#include "balance/index/events.hpp"
#include "balance/index/table_manager.hpp"
#include "net/protocol/meta_requests.hpp"
#include "server/goals/switches.hpp"
#include "server/store/periods.hpp"
#include "server/web/ids.hpp"
#include "server/web/routes.hpp"

namespace Server {

namespace {

using Category = TableData_Attendancecategory;

int32_t DaysOf(int32_t _board) { return static_cast<int32_t>(TableManager::Attendance::FindDetailListWithID(_board).size()); }

SAttendanceScore& BoardOf(PlayerState& _state, int32_t _id) {
  for (SAttendanceScore& board : _state.attendance)
    if (board.attendanceid == _id) return board;
  SAttendanceScore board;
  board.attendanceid = _id;
  _state.attendance.push_back(board);
  return _state.attendance[_state.attendance.size() - 1];
}

// Missed days of this month can be bought back.
int32_t Missed(const Player& _player, const Category& _category, const SAttendanceScore& _board) {
  if (_category.UnlockCash <= 0) return 0;
  return std::max(0, std::min(DaysOf(_category.ID), _player.state.day.Day()) - _board.score);
}

bool MailEarned(Player& _player, SAttendanceScore& _board) {
  const int32_t before = _board.step;
  while (_board.step < _board.score) {
    _board.step++;
    const auto day = TableManager::Attendance::FindDetailWithID(_board.attendanceid, _board.step);
    if (day)
      _player.Mail(
          {"att_n_" + std::to_string(_board.attendanceid), "#ui_purchaseevent_w_day;" + std::to_string(_board.step), {day->Reward}});
  }
  return _board.step > before;
}

bool IsRunning(const Player& _player, const Category& _category) {
  return Switches::IsOn(_player.services, Switches::Kind::Calendar, _category.ID, _category.Enable);
}

RowPtr<Category> Running(const Player& _player, int32_t _id) {
  const RowPtr<Category> category = TableManager::Attendance::FindCategoryWithID(_id);
  Growth::Require(category && IsRunning(_player, *category), ErrorCode::WRONG_ID);
  return category;
}

}

void CountAttendance(Player& _player, DateTime _dayBefore) {
  for (const Category& category : TableManager::Tables()[TableData::AttendanceCategoryTable]) {
    if (!IsRunning(_player, category)) continue;
    SAttendanceScore& board = BoardOf(_player.state, category.ID);
    if (category.ResetType != DurationType::None && HasBegunAnew(category.ResetType, _dayBefore, _player.state.day)) {
      MailEarned(_player, board);
      board.score = board.step = 0;
    }
    board.score = std::min(board.score + 1, std::max(DaysOf(category.ID), board.score));
  }
}

SAttendanceData AttendanceOf(const Player& _player) {
  SAttendanceData data;
  data.scores.clear();
  for (const Category& category : TableManager::Tables()[TableData::AttendanceCategoryTable])
    for (SAttendanceScore board : _player.state.attendance) {
      if (board.attendanceid != category.ID || !IsRunning(_player, category)) continue;
      if (category.AllTakeHide && board.step >= DaysOf(category.ID)) continue;
      board.unlockscore = Missed(_player, category, board);
      data.scores.push_back(board);
      if (category.ResetType != DurationType::None) data.endtimes[category.ID] = EndOf(category.ResetType, _player.state.day);
    }
  return data;
}

static ResAttendanceTakeReward Take(const ReqAttendanceTakeReward& _request, Player& _player) {
  ResAttendanceTakeReward reply;
  for (const int32_t id : IdsOf(_request.attendanceids)) {
    const RowPtr<Category> category = Running(_player, id);
    SAttendanceScore& board = BoardOf(_player.state, id);
    if (MailEarned(_player, board)) reply.newalerts = {NewAlertType::POSTBOX};
    reply.attendancescores.push_back(board);
    reply.attendancescores.Edit().back().unlockscore = Missed(_player, *category, board);
  }
  return reply;
}
SERVE(Attendance_TakeReward, Take);

static ResAttendanceUnlock Unlock(const ReqAttendanceUnlock& _request, Player& _player) {
  const RowPtr<Category> category = Running(_player, _request.attendanceid);
  SAttendanceScore& board = BoardOf(_player.state, _request.attendanceid);
  Growth::Require(_request.count >= 1 && _request.count <= Missed(_player, *category, board));
  _player.Pay(CurrencyType::Cash, BigInteger(category->UnlockCash) * _request.count);
  board.score += _request.count;
  ResAttendanceUnlock reply;
  reply.currency = _player.Balances();
  reply.attendancescore = board;
  reply.attendancescore.unlockscore = Missed(_player, *category, board);
  return reply;
}
SERVE(Attendance_Unlock, Unlock);

}
