/*
 * Spreads player snapshots over one Side per team and answers questions about stats, skills and
 * presets from there. Load empties all sides, then LoadPlayer files the hero and the companions
 * under their unit ids through the same LoadStats and LoadSkills. Reading goes through FindOrEmpty
 * and so never creates an entry, while the setters create what they need. ReadStats carries the
 * stored values of a unit into a BattleObjectStat.
 */
#include "battle/basics/battle_loadout.hpp"

#include "base/biginteger_manager.hpp"
#include "base/utils_battle.hpp"
#include "battle/basics/constants_battle.hpp"

using namespace Share::Define;

namespace {
// Hands out a reference either into the map or to one shared empty value per map type, so a lookup
// neither copies nor inserts. A reference into the map ends with its entry, for instance at the
// next Clear.
template <class Map, class Key>
const typename Map::mapped_type& FindOrEmpty(const Map& _map, const Key& _key) {
  static const typename Map::mapped_type empty{};
  const auto place = _map.find(_key);
  return place == _map.end() ? empty : place->second;
}
}

void BattleLoadout::Clear() { m_sides = {}; }

void BattleLoadout::Load(const std::vector<const SVerifyPlayer*>& _players) {
  Clear();
  // Two players of the same team share a side: the later one's start setting and skin hold, while
  // preset skills of both add up.
  for (const SVerifyPlayer* player : _players) LoadPlayer(*player);
}

void BattleLoadout::LoadPlayer(const SVerifyPlayer& _player) {
  // Team numbers outside 1 to 4 are pulled to the nearest end, 0 to 1 and 9 to 4, so the index
  // into the five sides stays valid.
  const TeamForce team = static_cast<TeamForce>(std::clamp(_player.team, 1, 4));
  Side& side = SideOf(team);
  side.start = {_player.startStyle, _player.startAutoSkill, _player.startAutoStyle, _player.startSkillPresetIndex};
  // A weapon skin of 0 means none is worn, and the weapon itself gives the look.
  side.skin = {_player.weaponSkinID ? _player.weaponSkinID : _player.weaponID, _player.clothSkinID};
  LoadStats(team, _player.id, _player.statusTotalNumber, _player.statusTotalDouble);
  LoadSkills(team, _player.id, _player.skills);
  for (const SVerifyCompanion& companion : _player.companions) {
    // The slot only decides whether the companion is listed for the team. With a slot out of range
    // its stats and skills are still loaded under its unit id.
    if (companion.slot >= 0 && companion.slot < ConstantsBattle::COMPANION_SLOT_COUNT)
      SetCompanionID(team, companion.slot, companion.unitID);
    LoadStats(team, companion.unitID, companion.statusTotalNumber, companion.statusTotalDouble);
    LoadSkills(team, companion.unitID, companion.skills);
  }
  for (const SVerifyPresetSkillData& skill : _player.presetSkills) {
    const PresetSkill preset{skill.skillID, skill.skillLevel, static_cast<SkillSlot>(skill.skillSlot)};
    const StyleType style = static_cast<StyleType>(skill.styleType);
    // A skill with a slot goes into its own preset only. One without is copied into all presets
    // from 0 up to and including SKILL_PRESET_INDEX_LAST.
    if (preset.slot != SkillSlot::NONE) AddPresetSkill(team, style, skill.presetIndex, preset);
    else  // a basic attack belongs to the style
      for (int32_t i = 0; i <= ConstantsBattle::SKILL_PRESET_INDEX_LAST; i++) AddPresetSkill(team, style, i, preset);
  }
}

void BattleLoadout::LoadStats(TeamForce _team, int32_t _unitID, const StatusTexts& _numbers, const StatusRates& _rates) {
  // An empty text leaves the number unset, which reads as 0 later.
  for (const auto& [type, text] : _numbers)
    if (!text.empty()) SetNumberStatValue(_team, _unitID, type, BigintegerManager::StringSuffixToBigInteger(text));
  for (const auto& [type, rate] : _rates) SetDoubleStatValue(_team, _unitID, type, rate);
}

void BattleLoadout::LoadSkills(TeamForce _team, int32_t _unitID, const List<SVerifySkillData>& _skills) {
  std::vector<Skill> skills;
  for (const SVerifySkillData& skill : _skills) skills.emplace_back(skill.skillID, skill.skillLevel);
  SetSkillList(_team, _unitID, std::move(skills));
}

// Leaving out the zeros closes the gaps, so a position in the result is not a slot: 7, 0, 9
// becomes 7, 9.
std::vector<int32_t> BattleLoadout::GetCompanionIDList(TeamForce _team) const {
  std::vector<int32_t> ids;
  std::ranges::copy_if(SideOf(_team).companions, std::back_inserter(ids), [](int32_t _id) { return _id != 0; });
  return ids;
}

// Overwrites each value that has a StatusType, percent layers included; what the unit lacks
// becomes 0. The type of the member picks the getter, so floats arrive with two decimals and
// doubles with the three they were stored with.
void BattleLoadout::ReadStats(BattleObjectStat& _stat, TeamForce _team, int32_t _unitID) const {
  _stat.VisitAll([&]<class T>(StatusType _type, T& _value) {
    if constexpr (std::is_same_v<T, BigInteger>) _value = GetStatValue_BigInteger(_team, _unitID, _type);
    else if constexpr (std::is_same_v<T, float>) _value = GetStatValue_Float(_team, _unitID, _type);
    else _value = GetStatValue_Double(_team, _unitID, _type);
  });
}

BigInteger BattleLoadout::GetStatValue_BigInteger(TeamForce _team, int32_t _unitID, StatusType _type) const {
  return FindOrEmpty(UnitOf(_team, _unitID).numbers, _type);
}
double BattleLoadout::GetStatValue_Double(TeamForce _team, int32_t _unitID, StatusType _type) const {
  return FindOrEmpty(UnitOf(_team, _unitID).rates, _type);
}
// Rounds a second time on reading: 0.1234 is stored as 0.123 and comes out here as 0.12.
float BattleLoadout::GetStatValue_Float(TeamForce _team, int32_t _unitID, StatusType _type) const {
  return UtilsBattle::RoundDotTwo(static_cast<float>(GetStatValue_Double(_team, _unitID, _type)));
}
void BattleLoadout::SetNumberStatValue(TeamForce _team, int32_t _unitID, StatusType _type, const BigInteger& _value) {
  SideOf(_team).units[_unitID].numbers[_type] = _value;
}
void BattleLoadout::SetDoubleStatValue(TeamForce _team, int32_t _unitID, StatusType _type, double _value) {
  SideOf(_team).units[_unitID].rates[_type] = UtilsBattle::RoundDotThree(_value);
}

const BattleLoadout::Unit& BattleLoadout::UnitOf(TeamForce _team, int32_t _unitID) const {
  return FindOrEmpty(SideOf(_team).units, _unitID);
}

const std::vector<BattleLoadout::PresetSkill>& BattleLoadout::GetPresetSkillList(TeamForce _team, StyleType _style, int32_t _preset) const {
  return FindOrEmpty(SideOf(_team).presets, std::pair(_style, _preset));
}
// The map's order groups the result by style, then by preset index. A basic attack was loaded into
// each preset, so it appears once for each of them.
std::vector<BattleLoadout::PresetSkill> BattleLoadout::GetPresetSkillList(TeamForce _team) const {
  std::vector<PresetSkill> all;
  for (const auto& [_, skills] : SideOf(_team).presets) all.insert(all.end(), skills.begin(), skills.end());
  return all;
}
