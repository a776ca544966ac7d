#include "server/settings.hpp"

#include <algorithm>

namespace Server {

const Area* Settings::FindArea(int32_t _number) const {
  const auto area = std::ranges::find(areas, _number, &Area::number);
  return area == areas.end() ? nullptr : &*area;
}

}
