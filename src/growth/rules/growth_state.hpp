#pragma once
#include "net/protocol/meta_states.hpp"
#include "net/protocol/mode_states.hpp"
#include "net/protocol/player_states.hpp"

#include <algorithm>

// What a player owns and has grown, as the client and the server both hold it. Rules read and change nothing else.
// Lists stand in order of their ids: totals add up fractions, and another order would end in other last digits.
RECORD(GrowthState, Record,
  (SPlayer, player) (Currencies, currency) (Tickets, ticket) (SCharacter, playercharacter) (List<SEquip>, equips)
  (List<SSkill>, skills) (SPreset, preset) (List<SCompanion>, companions) (List<SCompanionGift>, companiongifts)
  (List<SRelic>, relics) (List<SJewel>, jewels) (List<SConstellation>, constellations) (SProficiencyData, proficiency)
  (SHoldingSkinData, holdingskin) (List<SStatusIncreaseBoost>, statusboosts) (SStage, stage));

namespace Growth {

// The record of this id, or null.
template <class Item>
const Item* Find(const List<Item>& _items, int32_t _id) {
  const auto place = std::ranges::lower_bound(_items, _id, {}, &Item::tableid);
  return place == _items.end() || place->tableid != _id ? nullptr : &*place;
}
template <class Item>
Item* Find(List<Item>& _items, int32_t _id) {
  return const_cast<Item*>(Find(std::as_const(_items), _id));
}

// The record of this id, made in its place when it is missing. Others may move.
template <class Item>
Item& ItemOf(List<Item>& _items, int32_t _id) {
  std::vector<Item>& items = _items.Edit();
  auto place = std::ranges::lower_bound(items, _id, {}, &Item::tableid);
  if (place == items.end() || place->tableid != _id) {
    place = items.emplace(place);
    place->tableid = _id;
  }
  return *place;
}

// A copy of it, or of what the player begins with. For steps that may turn out to change nothing: they must leave no empty record.
template <class Item>
Item CopyOf(const List<Item>& _items, int32_t _id) {
  if (const Item* own = Find(_items, _id)) return *own;
  Item item;
  item.tableid = _id;
  return item;
}

template <class Map>
typename Map::mapped_type ValueOf(const Map& _map, const typename Map::key_type& _key) {  // nothing for a key without an entry
  const auto place = _map.find(_key);
  return place == _map.end() ? typename Map::mapped_type{} : place->second;
}

}
