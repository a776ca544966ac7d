#include "net/protocol/meta_requests.hpp"
#include "server/store/settings.hpp"
#include "server/store/shared_state.hpp"
#include "server/web/routes.hpp"

#include <algorithm>

namespace Server {

namespace {

constexpr int32_t WrongTries = 10;  // within an hour, so that nobody finds a serial by trying
constexpr double Hour = 3600;

RECORD(CouponUses, Record, (std::map<std::string, int32_t>, players));  // by serial

const Coupon* FindCoupon(const Settings& _settings, const std::string& _serial) {
  const auto coupon =
      std::ranges::find_if(_settings.coupons, [&](const Coupon& _coupon) { return Coupon::Plain(_coupon.serial) == _serial; });
  return coupon == _settings.coupons.end() ? nullptr : &*coupon;
}

ErrorCode Redeem(Player& _player, const std::string& _serial) {
  UsedCoupons& used = _player.state.coupons;
  const DateTime now = _player.Now();
  if (_player.services.clock.Since(used.wrongsince) >= Hour) used.wrongtries = 0;
  const Coupon* coupon = used.wrongtries < WrongTries ? FindCoupon(_player.services.settings, _serial) : nullptr;
  if (!coupon) {
    if (used.wrongtries++ == 0) used.wrongsince = now;
    return ErrorCode::NO_COUPON_SERIAL;
  }
  CouponUses uses = SharedState::Read<CouponUses>(_player.services.database, "coupons").value_or(CouponUses());
  int32_t& players = uses.players[_serial];
  const bool isOver = coupon->end != DateTime() && now >= coupon->end;
  if (now < coupon->start || isOver || (coupon->total > 0 && players >= coupon->total)) return ErrorCode::NO_COUPON_EXPIRED;
  if (std::ranges::find(used.serials, _serial) != used.serials.end()) return ErrorCode::NO_COUPON_USED;
  used.serials.push_back(_serial);
  players++;
  SharedState::Write(_player.services.database, "coupons", uses);
  _player.Mail({"ui_option_w_coupon", coupon->serial, {coupon->rewards.begin(), coupon->rewards.end()}});
  return ErrorCode::SUCCESS;
}

}

// A wrong serial is no refusal, which would forget that it was tried.
static ResEventCoupon UseCoupon(const ReqEventCoupon& _request, Player& _player) {
  ResEventCoupon reply;
  const ErrorCode code = Redeem(_player, Coupon::Plain(_request.serial));
  reply.result = static_cast<int32_t>(code);
  if (code == ErrorCode::SUCCESS) reply.newalerts.push_back(NewAlertType::POSTBOX);
  return reply;
}
SERVE(Event_Coupon, UseCoupon);

}
