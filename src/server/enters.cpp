#include "net/protocol/meta_requests.hpp"
#include "server/first_load.hpp"
#include "server/routes.hpp"

// What games ask for when a screen opens or a notice tells them to: the same records as the first load brings.
namespace Server {

static ResHottimeEnter EnterHottime(const ReqHottimeEnter&, Player& _player) {
  ResHottimeEnter reply;
  reply.hottimes = DescribePlayer(_player).hottimes;
  return reply;
}
SERVE(Hottime_Enter, EnterHottime);

}
