#pragma once
#include "balance/index/table_manager.hpp"
#include "base/numbers.hpp"

#include <unordered_map>

// Prices climb along a Ramp and end in one of two ways: as whole numbers (skills, equipment, companions, proficiencies) or by
// BigintegerManager's scaled product (jewels, relics, enchantments). They differ in the last digit, and the server reckons
// them again: never mix them.
inline BigInteger WholePrice(double _ratio, double _full) { return TableUtils::FloorToLong(_ratio * _full, 2); }

// Without its number of levels no price of a domain can be reckoned: says so once, while the tables are indexed.
template <class Key>
void RequireLevels(const auto& _settings, Key _levels) {
  if (_settings.Int(_levels) <= 0) LogError("setting " + ToText(_levels) + " is missing or 0: its prices cannot be reckoned");
}

template <class Map>
const typename Map::mapped_type& FindOrNone(const Map& _map, const typename Map::key_type& _key) {
  static const typename Map::mapped_type none{};
  const auto found = _map.find(_key);
  return found == _map.end() ? none : found->second;
}
