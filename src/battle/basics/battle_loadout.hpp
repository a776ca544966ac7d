#pragma once
#include "battle/basics/battle_object_stat.hpp"
#include "battle/basics/enums.hpp"
#include "net/protocol/battle_states.hpp"

// What heroes and companions bring into the battle: their stats, skills, sets of skills, clothes and who goes with them. It
// comes from a snapshot of a player, in the idle battle from the player's own state.
class BattleLoadout {
 public:
  using Skill = std::pair<int32_t, int32_t>;  // its id and level
  struct PresetSkill {
    int32_t skillID, level;
    SkillSlot slot;  // NONE: a basic attack of the style
  };
  struct StartSetting {
    StyleType style = StyleType::OneHandMeele;
    bool isAutoSkill = true, isAutoStyleChange = true;
    int32_t presetIndex = 0;
  };
  struct Skin {
    int32_t weapon = 1, body = 10001;
    bool operator==(const Skin&) const = default;
  };

  void Load(const std::vector<const Share::Define::SVerifyPlayer*>& _players);  // in place of all that was there
  void Clear();

  const StartSetting& GetStartSetting(TeamForce _team) const { return SideOf(_team).start; }
  const Skin& GetUnitSkin(TeamForce _team) const { return SideOf(_team).skin; }

  // 0 for none.
  int32_t GetCompanionID(TeamForce _team, int32_t _slot) const { return SideOf(_team).companions.at(static_cast<size_t>(_slot)); }
  void SetCompanionID(TeamForce _team, int32_t _slot, int32_t _id) { SideOf(_team).companions.at(static_cast<size_t>(_slot)) = _id; }
  std::vector<int32_t> GetCompanionIDList(TeamForce _team) const;  // without empty places

  void ReadStats(BattleObjectStat& _stat, TeamForce _team, int32_t _unitID) const;
  // 0 for what nobody has set.
  BigInteger GetStatValue_BigInteger(TeamForce _team, int32_t _unitID, StatusType _type) const;
  double GetStatValue_Double(TeamForce _team, int32_t _unitID, StatusType _type) const;
  float GetStatValue_Float(TeamForce _team, int32_t _unitID, StatusType _type) const;  // with two decimals
  void SetNumberStatValue(TeamForce _team, int32_t _unitID, StatusType _type, const BigInteger& _value);
  void SetDoubleStatValue(TeamForce _team, int32_t _unitID, StatusType _type, double _value);  // with three decimals

  const std::vector<Skill>& GetSkillList(TeamForce _team, int32_t _unitID) const { return UnitOf(_team, _unitID).skills; }  // in every set
  void SetSkillList(TeamForce _team, int32_t _unitID, std::vector<Skill> _skills) {
    SideOf(_team).units[_unitID].skills = std::move(_skills);
  }
  const std::vector<PresetSkill>& GetPresetSkillList(TeamForce _team, StyleType _style, int32_t _preset) const;
  std::vector<PresetSkill> GetPresetSkillList(TeamForce _team) const;  // of both styles, in all sets
  void AddPresetSkill(TeamForce _team, StyleType _style, int32_t _preset, const PresetSkill& _skill) {
    SideOf(_team).presets[{_style, _preset}].push_back(_skill);
  }

 private:
  struct Unit {
    std::map<StatusType, BigInteger> numbers;
    std::map<StatusType, double> rates;
    std::vector<Skill> skills;
  };
  struct Side {
    StartSetting start;
    Skin skin;
    std::array<int32_t, 3> companions{};
    std::map<std::pair<StyleType, int32_t>, std::vector<PresetSkill>> presets;
    std::map<int32_t, Unit> units;
  };
  Side& SideOf(TeamForce _team) { return m_sides.at(static_cast<size_t>(_team)); }
  const Side& SideOf(TeamForce _team) const { return m_sides.at(static_cast<size_t>(_team)); }
  const Unit& UnitOf(TeamForce _team, int32_t _unitID) const;
  void LoadPlayer(const Share::Define::SVerifyPlayer& _player);
  void LoadStats(TeamForce _team, int32_t _unitID, const Share::Define::StatusTexts& _numbers, const Share::Define::StatusRates& _rates);
  void LoadSkills(TeamForce _team, int32_t _unitID, const List<Share::Define::SVerifySkillData>& _skills);

  std::array<Side, 5> m_sides;
};
