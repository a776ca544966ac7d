#include "balance/index/social.hpp"
#include "growth/rules/conditions.hpp"
#include "net/protocol/social_requests.hpp"
#include "server/web/routes.hpp"

namespace Server {

static ResDialogFinish Finish(const ReqDialogFinish& _request, Player& _player) {
  const TableData_Dialog& row = Growth::Require(TableManager::Dialog::FindDialogWithID(_request.groupid), ErrorCode::WRONG_ID);
  for (const std::string& key : row.StartCondition)
    Growth::Require(Growth::IsReached(_player.state, key, _player.Now()), ErrorCode::NOT_YET_UNLOCK);
  List<int32_t>& finished = _player.state.dialoggroupids;
  if (std::ranges::find(finished, _request.groupid) == finished.end()) finished.push_back(_request.groupid);
  ResDialogFinish reply;
  reply.groupids = finished;
  return reply;
}
SERVE(Dialog_Finish, Finish);

}
