#include "growth/rules/totals.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/status.hpp"
#include "balance/index/table_manager.hpp"
#include "balance/index/wealth.hpp"
#include "growth/rules/boosts.hpp"
#include "growth/rules/conditions.hpp"
#include "growth/rules/stat_values.hpp"

namespace Growth {

namespace Tables = TableManager;

namespace {

bool IsNumber(StatusType _type) { return Tables::Status::GetStatusMeasureType(_type) == MeasureType::Number; }

void AddBase(Stats& _stats, int32_t _character) {
  const RowPtr<TableData_Playercharacter> row = Tables::Actor::FindPlayerCharacterWithID(_character);
  if (!row) return;
  _stats.Add(StatusType::Attack, BigInteger(row->Attack));
  _stats.Add(StatusType::MaxHealthPoint, BigInteger(row->MaxHealthPoint));
  _stats.Add(StatusType::EnemyKillHealing, BigInteger(row->EnemyKillHealing));
  _stats.AddRate(StatusType::CriticalChance, row->CriticalChance);
  _stats.AddRate(StatusType::CriticalMultiplier, row->CriticalMultiplier);
  _stats.AddRate(StatusType::MinDamage, row->MinDamage);
  _stats.AddRate(StatusType::MaxDamage, row->MaxDamage);
  _stats.AddRate(StatusType::MoveSpeed, row->MoveSpeed);
}

void AddTraining(Stats& _stats, const GrowthState& _state) {
  for (const auto& [type, level] : _state.playercharacter.statuslv) {
    if (IsNumber(type)) _stats.Add(type, CalculateManager::Status::GetCurrentStatusRealizeValueBigInteger(type, level));
    else _stats.AddRate(type, CalculateManager::Status::GetCurrentStatusRealizeValueDouble(type, level));
  }
  AddBase(_stats, Tables::MAIN_CHARACTER_ID);
}

void AddSkills(Stats& _stats, const GrowthState& _state) {
  for (const SSkill& skill : _state.skills)
    if (skill.lv > 0)
      _stats.AddScaled(Tables::Skill::GetSkillHoldStatusValueList(skill.tableid),
                       CalculateManager::Skill::GetSkillHoldStatusRatio(skill.awaken, 0));
}

void AddRelics(Stats& _stats, const GrowthState& _state) {
  for (const SRelic& relic : _state.relics)
    if (const auto row = Tables::Relic::GetRelicWithID(relic.tableid))
      _stats.AddScaled(row->Status, row->StatusValue, CalculateManager::Relic::GetRelicsHoldStatusRatio(relic.tableid, relic.lv, 0));
}

// What a worn item gives of its main rate grows with the relic of its kind.
struct RelicHelp {
  EquipmentType kind;
  StatusType relic, helped;
};
constexpr RelicHelp RelicHelps[] = {
    {EquipmentType::Weapon, StatusType::WeaponEquipAttackPercentIncrease, StatusType::AttackPercent},
    {EquipmentType::Hat, StatusType::HatEquipMaxHealthPointPercentIncrease, StatusType::MaxHealthPointPercent},
    {EquipmentType::Top, StatusType::TopEquipMaxHealthPointPercentIncrease, StatusType::MaxHealthPointPercent},
    {EquipmentType::Bottom, StatusType::BottomEquipMaxHealthPointPercentIncrease, StatusType::MaxHealthPointPercent},
    {EquipmentType::Shoes, StatusType::ShoesEquipMaxHealthPointPercentIncrease, StatusType::MaxHealthPointPercent},
    {EquipmentType::Glove, StatusType::GloveEquipMaxHealthPointPercentIncrease, StatusType::MaxHealthPointPercent}};

void AddWorn(Stats& _stats, const SEquip& _equip, const TableData_Equipmentbasic& _row, const Stats& _relics, Stats& _item) {
  using namespace CalculateManager::Equipment;
  _item.Clear();
  _item.AddScaled(Tables::Equipment::GetEquipmentEquipStatusValueList(_row.Type, _row.MainGrade, _row.SubGrade),
                  GetEquipmentEquipStatusRatio(_equip.lv, 0));
  _item.AddScaled(Tables::Equipment::GetEquipmentAwakenStatusValueList_Equip(_row.Type, _row.MainGrade, _row.SubGrade),
                  GetEquipmentAwakenStatusRatio(_equip.awaken, 0));
  for (const RelicHelp& help : RelicHelps)
    if (help.kind == _row.Type) _item.ScaleRate(help.helped, 1 + _relics.Rate(help.relic));
  _stats.AddWithin(_item, false);
}

void AddEquipment(Stats& _stats, const GrowthState& _state, const Stats& _relics) {
  using namespace CalculateManager::Equipment;
  Stats item;
  for (const SEquip& equip : _state.equips) {
    const auto row = Tables::Equipment::GetEquipmentBasic(equip.tableid);
    if (row && ValueOf(_state.playercharacter.equipids, row->Type) == equip.tableid) AddWorn(_stats, equip, *row, _relics, item);
  }
  for (const SEquip& equip : _state.equips) {
    const auto row = Tables::Equipment::GetEquipmentBasic(equip.tableid);
    if (!row || equip.lv < 1) continue;
    _stats.AddScaled(Tables::Equipment::GetEquipmentHoldStatusValueList(row->Type, row->MainGrade, row->SubGrade),
                     GetEquipmentHoldStatusRatio(equip.lv, 0));
    _stats.AddScaled(Tables::Equipment::GetEquipmentAwakenStatusValueList_Hold(row->Type, row->MainGrade, row->SubGrade),
                     GetEquipmentAwakenStatusRatio(equip.awaken, 0));
    if (equip.mhold > 0)
      for (const auto& [type, value] : Tables::Equipment::GetMaxLevelHoldStatusList(equip.tableid)) _stats.Add(type, value);
  }
}

void AddOverleap(Stats& _stats, const GrowthState& _state) {
  using namespace CalculateManager::Overleap;
  const int32_t level = _state.playercharacter.overleaplv;
  const int32_t listed = std::min(level, Tables::Overleap::GetOverleapSettingValue_Int(OverleapSettingType::OverleapMaxLevelLock) - 1);
  for (const TableData_Overleapstatus& row : Tables::Overleap::GetOverleapStatusListWithLevel(listed)) {
    if (IsNumber(row.StatusType)) _stats.Add(row.StatusType, GetOverleapStatusValueBigInteger(row.StatusType, level, 0));
    else _stats.AddRate(row.StatusType, GetOverleapStatusValueDouble(row.StatusType, level, 0));
  }
  for (const TableData_Enchantstatus& row : Tables::Overleap::GetEnchantStatusListWithLevel(listed)) {
    const int32_t enchants = ValueOf(_state.playercharacter.enchantlv, row.StatusType);
    if (IsNumber(row.StatusType)) _stats.Add(row.StatusType, GetEnchantStatusValueBigInteger(row.StatusType, enchants, 0));
    else _stats.AddRate(row.StatusType, GetEnchantStatusValueDouble(row.StatusType, enchants, 0));
  }
}

void AddAwakePower(Stats& _stats, const GrowthState& _state, int32_t _preset) {
  using namespace CalculateManager::AwakePower;
  const auto preset = std::ranges::find(_state.preset.awakepower, _preset, &SAwakePowerPresetData::slot);
  if (preset == _state.preset.awakepower.end()) return;
  for (const SRandOptionWithLock& option : preset->items) {
    const auto row = Tables::Overleap::GetAwakenPowerOptionWithID(option.tableid);
    if (!row) continue;
    if (IsNumber(row->StatusType)) _stats.Add(row->StatusType, GetAwakePowerStatusValueBigInteger(option.tableid, option.lv, 0));
    else _stats.AddRate(row->StatusType, GetAwakePowerStatusValueDouble(option.tableid, option.lv, 0));
  }
}

void AddJewels(Stats& _stats, const GrowthState& _state) {
  using namespace CalculateManager::Jewel;
  for (const SJewel& jewel : _state.jewels) {
    const auto row = Tables::Jewel::GetJewelWithID(jewel.tableid);
    if (!row) continue;
    if (IsNumber(row->JewelStatus)) _stats.Add(row->JewelStatus, GetJewelValueBigInteger(jewel.tableid, jewel.lv, jewel.rank, 0, 0));
    else _stats.AddRate(row->JewelStatus, GetJewelValueDouble(jewel.tableid, jewel.lv, jewel.rank, 0, 0));
  }
}

void AddBoosts(Stats& _stats, const GrowthState& _state, DateTime _now) {
  for (const SStatusIncreaseBoost& boost : BurningBoosts(_state, _now))
    if (const auto row = Tables::Wealth::GetStatusIncreaseBoosterWithID(boost.tableid)) _stats.Add(row->StatusType, row->StatusValue);
}

void AddProficiencies(Stats& _stats, const GrowthState& _state) {
  for (const auto& [id, level] : _state.proficiency.levels) {
    const auto row = Tables::Proficiency::GetProficiencyWithID(id);
    if (!row) continue;
    if (IsNumber(row->Status)) _stats.Add(row->Status, Tables::Proficiency::GetStatusBasicBiginteger(*row, level, 0).second);
    else _stats.AddRate(row->Status, Tables::Proficiency::GetStatusBasicDouble(*row, level, 0).second);
  }
}

void AddSkins(Stats& _stats, const GrowthState& _state) {
  for (const int32_t id : _state.holdingskin.skinids)
    for (const auto& [type, value] : Tables::Skin::GetSkinHoldStatusList(id)) _stats.Add(type, value);
}

// Points before the one in work are full; a sign without any left to do brings its own bonus, too.
void AddConstellations(Stats& _stats, const GrowthState& _state) {
  for (const SConstellation& sign : _state.constellations) {
    const auto base = Tables::Constellation::GetConstellationBaseWithID(sign.tableid);
    if (!base) continue;
    for (int32_t point = 1; point <= sign.star; point++) {
      const auto detail = Tables::Constellation::GetConstellationDetailWithPointNumber(base->Type, point);
      if (detail) _stats.Add(detail->StatusType, detail->Value * (point < sign.star ? detail->MaxLevel : sign.lv));
    }
    if (sign.star > static_cast<int32_t>(Tables::Constellation::GetConstellationDetailList(base->Type).size()))
      _stats.Add(base->CompleteStatus, base->CompleteStatusValue);
  }
}

void AddCompanion(Stats& _stats, const SCompanion& _companion) {
  using namespace CalculateManager::Companion;
  const double awaken = GetAwakenStatusBasicRatio(_companion.awaken, 0), level = GetLevelStatusBasicRatio(std::max(_companion.lv, 1), 0);
  for (const auto& [type, value] : Tables::Companion::GetCompanionAwakenGrowStatus(_companion.tableid)) _stats.Add(type, value * awaken);
  for (const auto& [type, value] : Tables::Companion::GetCompanionLevelGrowStatus(_companion.tableid)) _stats.Add(type, value * level);
  if (const auto love = Tables::Companion::GetCompanionLove(AffectionOf(_companion.lovep).level))
    _stats.Add(love->SetStatus, love->IncreaseValue);
  for (const auto& [type, steps] : _companion.transcendence)
    if (const auto row = Tables::Companion::GetCompanionTranscendenceWithStatusType(type)) _stats.Add(type, row->StatusIncrease * steps);
  AddBase(_stats, _companion.tableid);
}

}

Totals::Totals(const GrowthState& _state, DateTime _now, int32_t _awakePowerPreset) {
  Stats relics, source;
  const auto add = [&](const auto& _fill) {
    source.Clear();
    _fill();
    player.AddWithin(source, true);
  };
  AddRelics(relics, _state);
  add([&] { AddTraining(source, _state); });
  add([&] { AddSkills(source, _state); });
  player.AddWithin(relics, true);
  add([&] { AddEquipment(source, _state, relics); });
  add([&] { AddOverleap(source, _state); });
  add([&] { AddAwakePower(source, _state, _awakePowerPreset); });
  add([&] { AddJewels(source, _state); });
  add([&] {
    for (const auto& [type, value] : Tables::Companion::GetFriendShipLevelStatusAll(FriendshipLevel(_state))) source.Add(type, value);
  });
  add([&] { AddBoosts(source, _state, _now); });
  add([&] { AddProficiencies(source, _state); });
  add([&] { AddSkins(source, _state); });
  add([&] { AddConstellations(source, _state); });

  for (const TableData_Playercharacter& row : Tables::Actor::GetCompanionCharacterList()) {
    const SCompanion* owned = Find(_state.companions, row.ID);
    SCompanion stranger;
    stranger.tableid = row.ID;
    AddCompanion(companions[row.ID], owned ? *owned : stranger);
  }
}

const Stats& Totals::Companion(int32_t _id) const {
  static const Stats none;
  const auto place = companions.find(_id);
  return place == companions.end() ? none : place->second;
}

int32_t ExtraSkillLevels(const Stats& _player, StyleType _style, SkillType _skill) {
  using enum StatusType;
  const auto sum = [&](StatusType _ofKind, StatusType _ofSword, StatusType _ofMagic) {
    BigInteger levels = _player.Number(AllSkillLevelUp) + _player.Number(_ofKind);
    if (_style == StyleType::OneHandMeele) levels += _player.Number(_ofSword);
    if (_style == StyleType::Magician) levels += _player.Number(_ofMagic);
    return levels.ToInt32();
  };
  if (_skill == SkillType::ActiveSkill) return sum(AllActiveSkillLevelUp, OneHandMeeleActiveSkillLevelUp, MagicianSkillActiveLevelUp);
  if (_skill == SkillType::DefaultSkill) return sum(AllDefaultSkillLevelUp, OneHandMeeleDefaultSkillLevelUp, MagicianDefaultSkillLevelUp);
  return _player.Number(AllSkillLevelUp).ToInt32();
}

int32_t SelectedPreset(const GrowthState& _state, PresetItemType _kind, ContentsType _contents) {
  for (const SCommonPresetIndexData& chosen : _state.preset.index)
    if (chosen.contents == static_cast<int32_t>(_contents) && chosen.item == static_cast<int32_t>(_kind)) return chosen.slot;
  return 0;
}

std::array<int32_t, 3> CompanionPlaces(const GrowthState& _state, ContentsType _contents) {
  std::array<int32_t, 3> places{};
  const auto preset = std::ranges::find(_state.preset.companion, static_cast<int32_t>(_contents), &SCompanionPresetData::contents);
  if (preset == _state.preset.companion.end()) return places;
  for (size_t place = 0; place < std::min(places.size(), preset->items.size()); place++) places[place] = preset->items[place];
  return places;
}

}
