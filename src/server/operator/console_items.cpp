#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/overleap.hpp"
#include "balance/index/relics.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "growth/rules/enchants.hpp"
#include "server/operator/console.hpp"

#include <algorithm>

// One thing of the player at a time: pieces, awakening, effects. Whatever is raised is his from then on.
namespace Server {

namespace {

using namespace TableManager;

constexpr int32_t MostPieces = 1'000'000'000;

std::string Set(int32_t& _number, Arguments& _arguments, const char* _what, int32_t _highest, int32_t _lowest = 0) {
  _number = _arguments.TakeWithin(_what, _lowest, _highest);
  return std::string(_what) + ": " + std::to_string(_number);
}

template <class Item>
Item& Owned(List<Item>& _items, int32_t _id) {
  Item& item = Growth::ItemOf(_items, _id);
  item.lv = std::max(item.lv, 1);
  return item;
}

template <class Row>
const Row& Known(const RowPtr<Row>& _row, const char* _what) {
  if (!_row) throw BadInput(std::string("there is no such ") + _what);
  return *_row;
}

const TableData_Equipmentbasic& TakeEquip(Arguments& _arguments) {
  return Known(Equipment::GetEquipmentBasic(_arguments.TakeId("item")), "item");
}
const TableData_Skillbase& TakeSkill(Arguments& _arguments) {
  const auto& row = Known(Skill::FindSkillBaseWithID(_arguments.TakeId("skill")), "skill");
  if (Skill::GetUseSkillType(row.ID) != SkillType::ActiveSkill) throw BadInput("that skill does not grow");
  return row;
}
const TableData_Playercharacter& TakeCompanion(Arguments& _arguments) {
  const auto& row = Known(Actor::FindPlayerCharacterWithID(_arguments.TakeId("companion")), "companion");
  if (row.UnitType != UnitType::Companion) throw BadInput("that is no companion");
  return row;
}

int32_t EffectsOf(int32_t _equip) { return static_cast<int32_t>(Equipment::GetSpecialHoldStatusTableListWithEquipID(_equip).size()); }
int32_t HighestAwakening() { return static_cast<int32_t>(Skill::GetSkillAwakenList().size()) - 1; }

}

static std::string SetEquipPieces(Player& _player, Arguments& _arguments) {
  return Set(Owned(_player.state.equips, TakeEquip(_arguments).ID).amount, _arguments, "pieces", MostPieces);
}
COMMAND(SETEQUIPAMOUNT, SetEquipPieces);

static std::string SetEquipAwakening(Player& _player, Arguments& _arguments) {
  const auto& row = TakeEquip(_arguments);
  return Set(Owned(_player.state.equips, row.ID).awaken, _arguments, "awakening", row.MaxAwaken);
}
COMMAND(SETEQUIPAWAKE, SetEquipAwakening);

static std::string SetEquipEffects(Player& _player, Arguments& _arguments) {
  const int32_t id = TakeEquip(_arguments).ID;
  return Set(Owned(_player.state.equips, id).shold, _arguments, "effects", EffectsOf(id));
}
COMMAND(SETEQUIPSPECIALHOLD, SetEquipEffects);

static std::string SetFullLevelBonus(Player& _player, Arguments& _arguments) {
  const int32_t id = TakeEquip(_arguments).ID;
  return Set(Owned(_player.state.equips, id).mhold, _arguments, "bonus", !Equipment::GetMaxLevelHoldStatusList(id).empty());
}
COMMAND(SETEQUIPMAXLEVELHOLD, SetFullLevelBonus);

static std::string CompleteEquip(Player& _player, Arguments& _arguments) {
  const auto& row = TakeEquip(_arguments);
  SEquip& equip = Owned(_player.state.equips, row.ID);
  equip.awaken = row.MaxAwaken;
  equip.lv = Equipment::GetEquipmentAwaken(row.MaxAwaken)->MaxLevel;
  equip.shold = EffectsOf(row.ID);
  equip.mhold = !Equipment::GetMaxLevelHoldStatusList(row.ID).empty();
  return "complete, level " + std::to_string(equip.lv);
}
COMMAND(SETEQUIPMAX, CompleteEquip);

static std::string SetSkillPieces(Player& _player, Arguments& _arguments) {
  return Set(Owned(_player.state.skills, TakeSkill(_arguments).ID).amount, _arguments, "pieces", MostPieces);
}
COMMAND(SETSKILLAMOUNT, SetSkillPieces);

static std::string SetSkillAwakening(Player& _player, Arguments& _arguments) {
  return Set(Owned(_player.state.skills, TakeSkill(_arguments).ID).awaken, _arguments, "awakening", HighestAwakening());
}
COMMAND(SETSKILLAWAKE, SetSkillAwakening);

static std::string CompleteSkill(Player& _player, Arguments& _arguments) {
  SSkill& skill = Owned(_player.state.skills, TakeSkill(_arguments).ID);
  skill.awaken = HighestAwakening();
  skill.lv = Skill::GetSkillAwaken(skill.awaken)->MaxLevel;
  return "complete, level " + std::to_string(skill.lv);
}
COMMAND(SETSKILLMAX, CompleteSkill);

static std::string SetCompanionPieces(Player& _player, Arguments& _arguments) {  // they join when the player wants it
  return Set(Growth::ItemOf(_player.state.companions, TakeCompanion(_arguments).ID).amount, _arguments, "pieces", MostPieces);
}
COMMAND(SETCOMPANIONAMOUNT, SetCompanionPieces);

static std::string SetCompanionAwakening(Player& _player, Arguments& _arguments) {
  return Set(Owned(_player.state.companions, TakeCompanion(_arguments).ID).awaken, _arguments, "awakening",
             Companion::GetSettingValueInt(CompanionSettingType::CompanionMaxAwaken));
}
COMMAND(SETCOMPANIONAWAKE, SetCompanionAwakening);

static std::string SetAffection(Player& _player, Arguments& _arguments) {
  return Set(Owned(_player.state.companions, TakeCompanion(_arguments).ID).lovep, _arguments, "points", MostPieces);
}
COMMAND(SETCOMPANIONLOVE, SetAffection);

static std::string CompleteCompanion(Player& _player, Arguments& _arguments) {
  SCompanion& companion = Owned(_player.state.companions, TakeCompanion(_arguments).ID);
  companion.awaken = Companion::GetSettingValueInt(CompanionSettingType::CompanionMaxAwaken);
  companion.lv = Companion::GetCompanionAwakeTable(companion.awaken)->MaxLevel;
  for (const TableData_Companiontranscendence& row : Companion::GetCompanionTranscendenceList())
    companion.transcendence[row.SetStatus] = row.MaxStatusLevel;
  companion.lovep = 0;
  for (const TableData_Companionlove& row : Companion::GetCompanionLoveList()) companion.lovep += row.NeedLovePoint;
  return "complete, level " + std::to_string(companion.lv);
}
COMMAND(SETCOMPANIONMAX, CompleteCompanion);

static std::string GiveRelic(Player& _player, Arguments& _arguments) {
  const auto& row = Known(Relic::GetRelicWithID(_arguments.TakeId("relic")), "relic");
  SRelic& relic = Growth::ItemOf(_player.state.relics, row.ID);
  relic.lv += _arguments.TakeWithin("levels", 0, row.MaxLevel - relic.lv);
  return "level: " + std::to_string(relic.lv);
}
COMMAND(GETRELIC, GiveRelic);

static std::string SetRelicLevel(Player& _player, Arguments& _arguments) {
  const auto& row = Known(Relic::GetRelicWithID(_arguments.TakeId("relic")), "relic");
  return Set(Growth::ItemOf(_player.state.relics, row.ID).lv, _arguments, "level", row.MaxLevel);
}
COMMAND(SETRELICLV, SetRelicLevel);

static SJewel& TakeJewel(Player& _player, Arguments& _arguments) {
  return Growth::ItemOf(_player.state.jewels, Known(Jewel::GetJewelWithID(_arguments.TakeId("jewel")), "jewel").ID);
}
static std::string SetJewelLevel(Player& _player, Arguments& _arguments) {  // as far as its rank allows
  SJewel& jewel = TakeJewel(_player, _arguments);
  return Set(jewel.lv, _arguments, "level", Jewel::GetJewelRankWithID(jewel.rank)->MaxLevel);
}
COMMAND(SETJEWELLV, SetJewelLevel);

static std::string SetJewelRank(Player& _player, Arguments& _arguments) {
  SJewel& jewel = TakeJewel(_player, _arguments);
  return Set(jewel.rank, _arguments, "rank", Jewel::GetJewelSettingValue_Int(JewelSettingType::JewelMaxRankLock));
}
COMMAND(SETJEWELRANK, SetJewelRank);

// The place behind the last star stands for a complete sign.
static std::string SetStar(Player& _player, Arguments& _arguments) {
  const auto& row = Known(Constellation::GetConstellationBaseWithID(_arguments.TakeId("sign")), "sign");
  SConstellation& sign = Growth::ItemOf(_player.state.constellations, row.ID);
  const auto stars = static_cast<int32_t>(Constellation::GetConstellationDetailList(row.Type).size());
  const std::string star = Set(sign.star, _arguments, "star", stars + 1, 1);
  const auto detail = Constellation::GetConstellationDetailWithPointNumber(row.Type, sign.star);
  return star + ", " + Set(sign.lv, _arguments, "level", detail ? detail->MaxLevel - 1 : 0);
}
COMMAND(SETCONSTELLATIONLV, SetStar);

static std::string SetProficiency(Player& _player, Arguments& _arguments) {
  const auto& row = Known(Proficiency::GetProficiencyWithID(_arguments.TakeId("proficiency")), "proficiency");
  return Set(_player.state.proficiency.levels[row.ID], _arguments, "level",
             Proficiency::GetProficiencySettingValueInt(ProficiencySettingType::ProficiencyMaxLevel));
}
COMMAND(SETPROFICIENCYLV, SetProficiency);

static std::string SetAwakenedPower(Player& _player, Arguments& _arguments) {
  const int32_t slot = _arguments.TakeWithin("preset", 1, 5) - 1;
  std::vector<SAwakePowerPresetData>& presets = _player.state.preset.awakepower.Edit();
  auto preset = std::ranges::find(presets, slot, &SAwakePowerPresetData::slot);
  if (preset == presets.end()) {
    preset = presets.emplace(presets.end());
    preset->slot = slot;
    preset->items.clear();
  }
  const auto place = static_cast<size_t>(_arguments.TakeWithin("place", 1, std::max(Growth::OpenAwakenPowers(_player.state), 1)));
  const int32_t id = Known(Overleap::GetAwakenPowerOptionWithID(_arguments.TakeId("option")), "option").ID;
  if (preset->items.size() < place) preset->items.Edit().resize(place);
  SRandOptionWithLock& option = preset->items[place - 1];
  option.tableid = id;
  return Set(option.lv, _arguments, "level", Overleap::GetOverleapSettingValue_Int(OverleapSettingType::S_AwakenPowerOptionMaxLevel));
}
COMMAND(SETAWAKEPOWER, SetAwakenedPower);

static std::string GiveSkin(Player& _player, Arguments& _arguments) {
  const int32_t id = Known(Skin::GetSkinBasicWithID(_arguments.TakeId("skin")), "skin").ID;
  _player.Give({WealthValue(WealthType::Skin, id, 1)});
  return "it hangs in the wardrobe";
}
COMMAND(GETSKIN, GiveSkin);

static std::string ForgetSkins(Player& _player, Arguments&) {
  _player.state.holdingskin.skinids.clear();
  _player.state.player.customize.weaponskinid = _player.state.player.customize.clothskinid = 0;
  return "the wardrobe is empty";
}
COMMAND(NEWSKIN, ForgetSkins);

static std::string MakeManaStone(Player&, Arguments&) { throw BadInput("the game has no mana stones"); }
COMMAND(GENMANASTONE, MakeManaStone);

}
