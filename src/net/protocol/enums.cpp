/*
 * Sorts the result numbers of replies into answers, coupon errors and errors that only close their
 * box. The checks take plain numbers, so one without a name in ErrorCode simply matches nothing.
 */
#include "net/protocol/enums.hpp"

#include <algorithm>

namespace {
struct Range {
  int32_t first, last;
};
// Both ends of a range count, and a single code is written twice. The values are those of
// ErrorCode: 19 to 24 runs from NOT_ENOUGH_CURRENCY to NOT_ENOUGH_FREECASH, 69 and 70 are the
// nickname lengths.
constexpr Range CloseOnly[] = {{19, 24}, {30, 30}, {32, 32}, {34, 34}, {36, 36}, {41, 45},
                               {49, 50}, {52, 52}, {56, 63}, {66, 67}, {69, 70}, {75, 89}};
}

bool Share::Define::IsSuccess(int32_t _result) {
  return _result == static_cast<int32_t>(ErrorCode::SUCCESS) || _result == static_cast<int32_t>(ErrorCode::MAINTENANCE) ||
         _result == static_cast<int32_t>(ErrorCode::LOSE_GAME);
}
bool Share::Define::IsCouponError(int32_t _result) {
  return _result >= static_cast<int32_t>(ErrorCode::NO_COUPON_SERIAL) && _result <= static_cast<int32_t>(ErrorCode::NO_COUPON_USED);
}
bool Share::Define::IsCloseOnly(int32_t _result) {
  return std::ranges::any_of(CloseOnly, [&](Range _range) { return _result >= _range.first && _result <= _range.last; });
}
