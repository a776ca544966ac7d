/*
 * Ties each StatusType to a member of BattleObjectStat by name and keeps the result as a table of
 * kinds and byte offsets. Visit uses that table to hand out a typed reference, and adding,
 * scaling, parsing and printing all go through it. Percent layers are only gathered at first;
 * ApplyPercentages multiplies them into their whole numbers, so sums have to be complete before it
 * runs.
 */
#include "battle/basics/battle_object_stat.hpp"

#include "base/utils_battle.hpp"

using namespace UtilsBattle;

namespace {
// The order here is the order inside Layers, and the count must match its twelve places, because
// FindPlaces derives offsets from the index.
constexpr std::string_view LayerNames[] = {"Percent",       "PercentPlus",   "PercentPlus_2",  "PercentPlus_3",
                                           "PercentPlus_4", "PercentPlus_5", "PercentPlus_6",  "PercentPlus_7",
                                           "PercentPlus_8", "PercentPlus_9", "PercentPlus_10", "PercentPlus_AD"};

// Layers multiply each other: 0.5 and 0.2 give 1.5 * 1.2 = 1.8, not 1.7. The product is rounded to
// two decimals, so a total gain of 0.004 has no effect.
float Factor(const BattleObjectStat::Layers& _layers) {
  double factor = 1;
  for (const double layer : _layers) factor *= 1 + layer;
  return RoundDotTwo(static_cast<float>(factor));
}
}

BattleObjectStat::Places BattleObjectStat::FindPlaces() {
  Places places;
  auto type = [](std::string_view _name) { return MembersOf(StatusType()).ValueOf(_name); };
  auto set = [&](std::string_view _name, Place _place) {
    // A member without a StatusType of its name throws when the table is built, so a renamed stat
    // shows at the first lookup.
    if (const auto value = type(_name)) places[static_cast<size_t>(*value)] = _place;
    else throw std::logic_error("no stat is called " + std::string(_name));
  };
  for (const FieldInfo& field : DescribeSelf().fields) {
    std::string name(field.name);
    // The enum sets the ending apart where the member does not: FireAttackPlus is looked up as
    // FireAttack_Plus.
    if (name.ends_with("Plus")) name.insert(name.size() - 4, "_");
    // Whatever is neither float nor double is taken for a BigInteger, so a field of another type
    // would be read wrongly by Visit.
    const TypeInfo& kind = field.type();
    set(name, {kind.kind == TypeInfo::Float    ? Place::Float
               : kind.kind == TypeInfo::Double ? Place::Double
                                               : Place::Whole,
               static_cast<uint16_t>(field.offset)});
  }
  // The layer arrays are not among the record fields, so their places are worked out here:
  // AttackPercentPlus_3 has index 3 and lies 24 bytes into AttackPercent.
  const std::pair<std::string, size_t> layered[] = {{"MaxHealthPoint", offsetof(BattleObjectStat, MaxHealthPointPercent)},
                                                    {"Attack", offsetof(BattleObjectStat, AttackPercent)},
                                                    {"EnemyKillHealing", offsetof(BattleObjectStat, EnemyKillHealingPercent)}};
  for (const auto& [name, offset] : layered)
    for (size_t i = 0; i < std::size(LayerNames); i++)
      set(name + std::string(LayerNames[i]), {Place::Double, static_cast<uint16_t>(offset + i * sizeof(double))});
  return places;
}

// Builds the table at the first call. A type beyond it, or one without a member, gets a place of
// kind None, for which Visit calls nothing.
BattleObjectStat::Place BattleObjectStat::PlaceOf(StatusType _type) {
  static const Places places = FindPlaces();
  const size_t type = static_cast<size_t>(_type);
  return type < places.size() ? places[type] : Place{};
}

void BattleObjectStat::ApplyPercentages() {
  MaxHealthPoint = Mult(MaxHealthPoint, Factor(MaxHealthPointPercent));
  Attack = Mult(Attack, Factor(AttackPercent));
  EnemyKillHealing = Mult(EnemyKillHealing, Factor(EnemyKillHealingPercent));
  if (!IsEquals(MoveSpeedPercent, 0.f)) MoveSpeed = RoundDotTwo(MoveSpeed * (1 + MoveSpeedPercent));
}

void BattleObjectStat::ClearPercentageValues() {
  MaxHealthPointPercent = AttackPercent = EnemyKillHealingPercent = {};
  MoveSpeedPercent = 0;
}

void BattleObjectStat::Add(const BattleObjectStat& _other) {
  VisitAll([&]<class T>(StatusType _type, T& _value) {
    _other.Visit(_type, [&](const auto& _more) {
      // Both sides have the same type at run time, but the inner lambda is compiled for all three,
      // and this keeps mixed pairs out. Layers add up place by place: 0.1 and 0.2 in one layer
      // make 0.3.
      if constexpr (std::is_same_v<const T&, decltype(_more)>) _value += _more;
    });
  });
}

void BattleObjectStat::SetMultStatValue(StatusType _type, float _factor) {
  // The factor is rounded first, so 1.234 works as 1.23 and anything below 0.005 turns the value
  // to 0.
  const float factor = RoundDotTwo(_factor);
  Visit(_type, [&]<class T>(T& _value) {
    if constexpr (std::is_same_v<T, BigInteger>) _value = Mult(_value, factor);
    else _value *= factor;
  });
}

void BattleObjectStat::SetStatWithStringValue(StatusType _type, std::string_view _text) {
  Visit(_type, [&]<class T>(T& _value) { _value = FromText<T>(_text).value_or(T{}); });
}

std::string BattleObjectStat::GetStatToString(StatusType _type) const {
  std::string text;
  Visit(_type, [&](const auto& _value) { text = ToText(_value); });
  return text;
}
