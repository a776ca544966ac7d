#include "script/veteran/training.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/companions.hpp"
#include "balance/index/equipment.hpp"
#include "balance/index/jewels.hpp"
#include "balance/index/skills.hpp"
#include "balance/index/skins.hpp"
#include "balance/index/status.hpp"
#include "balance/index/table_manager.hpp"
#include "base/biginteger_manager.hpp"
#include "growth/player_growth.hpp"
#include "growth/rules/conditions.hpp"
#include "growth/rules/enchants.hpp"
#include "growth/rules/purse.hpp"
#include "net/protocol/encode.hpp"
#include "progress/quest_data_manager.hpp"

namespace {

using namespace TableManager;

constexpr int32_t Road = static_cast<int32_t>(ContentsType::Stage);  // what is prepared for it goes along everywhere
constexpr int32_t FirstCompanion = 1002;                             // the guide asks for her affection
constexpr int32_t MostFeathers = 20;                                 // steps of each line
constexpr int32_t Jewels[] = {1, 2, 3, 9};                           // that help most
constexpr int32_t BladeSkills[] = {16, 10, 15, 9, 8, 7, 6, 5, 14, 13, 12, 11, 3, 4};
constexpr int32_t StaffSkills[] = {36, 35, 29, 30, 27, 28, 25, 26, 34, 33, 32, 31, 23, 24};

const GrowthState& State() { return PlayerGrowth::Instance().state; }

template <class Request, class Reply, class... Fields>
bool Take(const Operation<Request, Reply>& _operation, const Fields&... _fields) {
  return PlayerGrowth::Instance().Upgrade(_operation, Request{{}, _fields...}) == ErrorCode::SUCCESS;
}

template <class Item>
int32_t LevelOf(const List<Item>& _items, int32_t _id) {
  const Item* item = Growth::Find(_items, _id);
  return item ? item->lv : 0;
}
template <class Item>
std::vector<int32_t> IdsOf(const List<Item>& _items) {  // steps may change the list
  std::vector<int32_t> ids;
  for (const Item& item : _items)
    if (item.lv > 0) ids.push_back(item.tableid);
  return ids;
}
template <size_t Count>
bool IsIn(const int32_t (&_ids)[Count], int32_t _id) {
  return std::ranges::find(_ids, _id) != std::end(_ids);
}

// As many levels as the purse allows.
void RaiseFar(const std::function<bool(int32_t)>& _by) {
  for (int32_t levels = 512; levels > 0;)
    if (!_by(levels)) levels /= 2;
}

// Always the lowest next; one that weighs half gets twice as far.
struct Track {
  std::function<int32_t()> level;
  std::function<bool(int32_t)> raiseTo;
  double weight = 1;
};
void RaiseEvenly(std::vector<Track> _tracks) {
  while (!_tracks.empty()) {
    const auto lowest = std::ranges::min_element(_tracks, {}, [](const Track& _track) { return _track.level() * _track.weight; });
    const int32_t level = lowest->level(), some = level / 20;
    if ((some == 0 || !lowest->raiseTo(level + 1 + some)) && !lowest->raiseTo(level + 1)) _tracks.erase(lowest);
  }
}

void TrainFor(StatusType _stat, BigInteger _budget) {
  const auto row = Status::GetBasicStatusGrowth(_stat);
  const int32_t before = Growth::ValueOf(State().playercharacter.statuslv, _stat);
  int32_t level = before;
  for (; level < row->MaxStatusLevel; level++) {
    const BigInteger price = Status::GetCurrentStatusPrice(_stat, level, 1);
    if (price > _budget) break;
    _budget -= price;
  }
  if (level > before) Take(Character_StatusUpgrade, MAIN_CHARACTER_ID, _stat, level);
}

void TrainStats() {
  RaiseFar([](int32_t _levels) { return Take(Character_LevelUpgrade, MAIN_CHARACTER_ID, State().playercharacter.lv + _levels); });
  const auto spend = [](CurrencyType _currency, std::initializer_list<std::pair<StatusType, double>> _shares) {
    const BigInteger held = Growth::Held(State().currency, _currency);
    for (const auto& [stat, share] : _shares) TrainFor(stat, BigintegerManager::BigIntegerDoubleMultiply(held, share));
  };
  using enum StatusType;
  spend(CurrencyType::Gold,
        {{CriticalChance, 0.08}, {CriticalMultiplier, 0.08}, {EnemyKillHealing, 0.06}, {Attack, 0.42}, {MaxHealthPoint, 0.36}});
  spend(CurrencyType::BasicStatusLevel, {{AttackPercentPlus, 0.5}, {MaxHealthPointPercentPlus, 0.5}});
}

// Gear.
double ValueOf(const TableData_Equipmentbasic& _row) {
  constexpr int32_t soon = 40;  // levels that a new piece gets at once
  if (_row.Type != EquipmentType::Weapon) return _row.ID;
  for (const auto& [stat, amount] : Equipment::GetEquipmentEquipStatusValueList(_row.Type, _row.MainGrade, _row.SubGrade))
    if (stat == StatusType::Attack) return amount * (0.25 + 0.75 * std::max(LevelOf(State().equips, _row.ID), soon) / 200);
  return 0;
}

void AwakenForGuide(int32_t _id) {
  if (QuestDataManager::Instance().CurrentGuide().CurrentStepType() != ConditionType::EquipmentAwakenAnyone) return;
  Take(Equip_AwakeUp, _id, Growth::Find(State().equips, _id)->awaken + 1);
}

void AwakenFull(int32_t _id) {
  const auto awaken = [_id] {
    const SEquip& piece = *Growth::Find(State().equips, _id);
    return piece.lv >= Equipment::GetEquipmentAwaken(piece.awaken)->MaxLevel && Take(Equip_AwakeUp, _id, piece.awaken + 1);
  };
  while (awaken()) {}
}

// Wears the best one of a kind, takes what effects there are, and makes better pieces of all that the next awakening leaves.
void TendGear(EquipmentType _type) {
  const auto& rows = Equipment::GetEquipmentBasicListWithEquipmentType(_type);
  const TableData_Equipmentbasic* best = nullptr;
  for (const TableData_Equipmentbasic& row : rows)
    if (LevelOf(State().equips, row.ID) > 0 && (!best || ValueOf(row) >= ValueOf(*best))) best = &row;
  if (!best) return;
  if (Growth::ValueOf(State().playercharacter.equipids, _type) != best->ID) Take(Character_Equip, MAIN_CHARACTER_ID, best->ID);
  for (const TableData_Equipmentbasic& row : rows) {
    const SEquip* piece = Growth::Find(State().equips, row.ID);
    if (!piece || piece->lv == 0) continue;
    while (Take(Equip_SpecialHoldUp, row.ID, Growth::Find(State().equips, row.ID)->shold + 1)) {}
    if (Growth::Find(State().equips, row.ID)->mhold == 0) Take(Equip_MaxLevelHoldActivate, row.ID);
    AwakenForGuide(row.ID);
    int32_t kept = 0;
    if (&row == best) {
      AwakenFull(row.ID);
      kept = Equipment::GetEquipmentAwaken(Growth::Find(State().equips, row.ID)->awaken)->EquipmentAwakenNeedGoods;
    }
    const int32_t spare = Growth::Find(State().equips, row.ID)->amount - kept;
    if (row.ComposeValue > 0 && spare >= row.ComposeValue)
      Take(Equip_Compose, std::to_string(row.ID), std::to_string(spare / row.ComposeValue));
  }
}

void TrainGear() {
  for (const EnumInfo::Member& type : MembersOf(EquipmentType()).members) TendGear(EquipmentType(type.value));
  std::vector<Track> tracks;
  for (const auto& [type, id] : State().playercharacter.equipids)
    tracks.push_back({[id] { return LevelOf(State().equips, id); }, [id](int32_t _level) { return Take(Equip_LevelUp, id, _level); },
                      type == EquipmentType::Weapon ? 0.5 : 1});
  RaiseEvenly(std::move(tracks));
}

// Skills.
bool IsForRoad(const SSkillPresetData& _set) { return _set.contents == Road && _set.slot == 0; }

template <size_t Count>
List<int32_t> BestFour(const int32_t (&_order)[Count]) {
  List<int32_t> ids{};
  for (const int32_t id : _order)
    if (ids.size() < 4 && LevelOf(State().skills, id) > 0) ids.push_back(id);
  return ids;
}

void TrainSkills() {
  for (const int32_t id : IdsOf(State().skills)) {
    while (Take(Skill_AwakeUp, id, Growth::Find(State().skills, id)->awaken + 1)) {}
    if (const int32_t spare = Growth::Find(State().skills, id)->amount; spare > 0) Take(Skill_Disassemble, id, spare);
  }
  SSkillPresetDataItem blade, staff;
  blade.style = static_cast<int32_t>(StyleType::OneHandMeele);
  blade.tableids = BestFour(BladeSkills);
  staff.style = static_cast<int32_t>(StyleType::Magician);
  staff.tableids = BestFour(StaffSkills);
  const std::string chosen = SHelper_Encode::SkillPresetItems({blade, staff});
  const auto isWorn = [&](const SSkillPresetData& _set) {
    return IsForRoad(_set) && SHelper_Encode::SkillPresetItems(_set.items) == chosen;
  };
  if (std::ranges::none_of(State().preset.skill, isWorn)) Take(Skill_Preset, Road, 0, chosen);

  std::vector<Track> tracks;
  for (const List<int32_t>* ids : {&blade.tableids, &staff.tableids})
    for (const int32_t id : *ids)
      tracks.push_back({[id] { return LevelOf(State().skills, id); }, [id](int32_t _level) { return Take(Skill_LevelUp, id, _level); }});
  RaiseEvenly(std::move(tracks));
}

// Companions.
bool WantsGifts(int32_t _id) {
  const SCompanion* companion = Growth::Find(State().companions, _id);
  const auto last = static_cast<int32_t>(Companion::GetCompanionLoveList().size()) - 1;
  return companion && companion->lv > 0 && Growth::AffectionOf(companion->lovep).level < last;
}

void GiveGifts(std::vector<int32_t> _order) {
  _order.insert(_order.begin(), FirstCompanion);
  for (const TableData_Companiongift& gift : Companion::GetCompanionGiftList())
    for (const int32_t id : _order)
      while (WantsGifts(id) && Take(Companion_Gift, id, gift.ID, 1)) {}
}

std::vector<int32_t> BestCompanionsFirst() {
  std::vector<std::pair<GeneralGradeType, int32_t>> companions;
  for (const TableData_Playercharacter& row : Actor::GetCompanionCharacterList()) companions.emplace_back(row.Grade, row.ID);
  std::ranges::stable_sort(companions, std::ranges::greater(), [](const auto& _companion) { return _companion.first; });
  std::vector<int32_t> ids;
  for (const auto& [grade, id] : companions) ids.push_back(id);
  return ids;
}

void TrainCompanions() {
  const std::vector<int32_t> companions = BestCompanionsFirst();
  for (const int32_t id : companions) {
    if (LevelOf(State().companions, id) == 0) Take(Companion_Activate, id);
    while (LevelOf(State().companions, id) > 0 && Take(Companion_AwakeUp, id, Growth::Find(State().companions, id)->awaken + 1)) {}
  }
  List<int32_t> party{};
  for (const int32_t id : companions)
    if (party.size() < 3 && LevelOf(State().companions, id) > 0) party.push_back(id);
  const auto isParty = [&](const SCompanionPresetData& _set) { return _set.contents == Road && _set.items == party; };
  if (std::ranges::none_of(State().preset.companion, isParty)) Take(Companion_Preset, Road, 0, SHelper_Encode::IntList(party));
  GiveGifts(companions);

  std::vector<Track> tracks;
  for (const int32_t id : IdsOf(State().companions))
    tracks.push_back({[id] { return LevelOf(State().companions, id); },
                      [id](int32_t _level) { return Take(Companion_LevelUp, id, _level); },
                      std::ranges::find(party, id) != party.end() ? 1 / 3.0 : 1});
  RaiseEvenly(std::move(tracks));
  for (const int32_t id : party)
    for (const TableData_Companiontranscendence& line : Companion::GetCompanionTranscendenceList())
      for (int32_t level = 1; level <= MostFeathers; level++) Take(Companion_TranscendenceUp, id, line.SetStatus, level);
}

void TrainRest() {
  std::vector<Track> jewels, proficiencies;
  for (const TableData_Jewel& row : Jewel::GetJewelList())
    jewels.push_back({[id = row.ID] { return LevelOf(State().jewels, id); },
                      [id = row.ID](int32_t _level) { return Take(Jewel_LevelUp, id, _level); }, IsIn(Jewels, row.ID) ? 0.5 : 1});
  RaiseEvenly(std::move(jewels));
  for (const TableData_Proficiencybasic& row : Proficiency::GetProficiencyBasicList())
    proficiencies.push_back({[id = row.ID] { return Growth::ValueOf(State().proficiency.levels, id); },
                             [id = row.ID](int32_t _level) { return Take(Proficiency_LevelUp, id, _level); }});
  RaiseEvenly(std::move(proficiencies));

  do {
    std::vector<Track> enchants;
    for (const TableData_Enchantstatus& row : Overleap::GetEnchantStatusListWithLevel(State().playercharacter.overleaplv)) {
      const auto level = [&row] { return Growth::EnchantFloor(State(), row) + Growth::EnchantLevel(State(), row); };
      enchants.push_back({level, [&row](int32_t _level) { return Take(Character_EnchantUp, row.StatusType, _level); }});
    }
    RaiseEvenly(std::move(enchants));
  } while (Take(Character_OverleapUp, State().playercharacter.overleaplv + 1));
}

}

void Training::SpendAll() {
  TrainStats();
  TrainGear();
  TrainSkills();
  TrainCompanions();
  TrainRest();
}
