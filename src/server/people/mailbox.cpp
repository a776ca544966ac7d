#include "base/json.hpp"
#include "net/protocol/social_requests.hpp"
#include "server/store/gifts.hpp"
#include "server/web/ids.hpp"
#include "server/web/routes.hpp"

namespace Server {

namespace {

constexpr double OpenScreen = 3600;  // seconds for which a mail can still be received: an open screen does not close by itself
constexpr int DaysOfReceived = 7;

// Whether anything arrived after the player last looked.
bool IsNew(Player& _player) {
  auto row = _player.services.database.Query("select 1 from mails where player = ? and received = '' and period > ? and id > ? limit 1",
                                             _player.Id(), _player.Now().ToJsonText(), _player.state.lastmail);
  return row.Next();
}

}

static ResPostEnter Enter(const ReqPostEnter&, Player& _player) {
  Database& database = _player.services.database;
  const DateTime now = _player.Now();
  database.Run("delete from mails where player = ? and (period <= ? or (received != '' and received <= ?))", _player.Id(), now.ToJsonText(),
               now.AddDays(-DaysOfReceived).ToJsonText());
  ResPostEnter reply;
  auto rows = database.Query("select id, title, context, period, received, rewards, purchase from mails where player = ? order by id",
                             _player.Id());
  while (rows.Next()) {
    SPost post;
    post.postid = static_cast<int32_t>(rows.Number(0));
    post.title = rows.Text(1);
    post.context = rows.Text(2);
    post.period = DateTime::Parse(rows.Text(3)).value_or(ForEver);
    post.receive = !rows.Text(4).empty();
    post.rewards = FromJson<SProperty>(rows.Text(5));
    std::erase_if(post.rewards.commons.Edit(), [](const WealthValue& _value) { return !IsKnown(_value); });
    post.purchase = rows.Number(6) != 0;
    _player.state.lastmail = std::max(_player.state.lastmail, rows.Number(0));
    (post.purchase ? reply.purchasePost : reply.generalPost).push_back(std::move(post));
  }
  _player.Count(ConditionType::PostUIEntry, 1);
  return reply;
}
SERVE(Post_Enter, Enter);

// Those already received are skipped: the game marks all that it asks for.
static ResPostReceive Receive(const ReqPostReceive& _request, Player& _player) {
  Database& database = _player.services.database;
  const DateTime now = _player.Now();
  const List<int32_t> asked = IdsOf(_request.postids);
  std::vector<int64_t> received;
  std::vector<WealthValue> rewards;
  auto rows = database.Query("select id, rewards from mails where player = ? and received = '' and period > ? order by id", _player.Id(),
                             now.AddSeconds(-OpenScreen).ToJsonText());
  while (rows.Next()) {
    if (!std::ranges::binary_search(asked, rows.Number(0))) continue;
    received.push_back(rows.Number(0));
    const SProperty bag = FromJson<SProperty>(rows.Text(1));
    rewards.insert(rewards.end(), bag.commons.begin(), bag.commons.end());
  }
  for (const int64_t id : received) database.Run("update mails set received = ? where id = ?", now.ToJsonText(), id);
  ResPostReceive reply;
  reply.gain = _player.Give(rewards);
  return reply;
}
SERVE(Post_Receive, Receive);

static ResPostCheck Check(const ReqPostCheck&, Player& _player) {
  _player.Answers(ServerChangeType::Postbox);
  ResPostCheck reply;
  reply.isnew = IsNew(_player);
  return reply;
}
SERVE(Post_Check, Check);

}
