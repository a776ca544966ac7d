#include "balance/index/gacha.hpp"

#include "balance/index/index_step.hpp"
#include "balance/index/settings.hpp"

namespace {
struct GachaIndex {
  explicit GachaIndex(TableGroup& _tables)
      : basics(_tables[TableData::GachaBasicTable], &TableData_Gachabasic::Type),
        costs(_tables[TableData::GachaCostTable], &TableData_Gachacost::GachaType, &TableData_Gachacost::ID),
        costLists(_tables[TableData::GachaCostTable], &TableData_Gachacost::GachaType),
        levels(_tables[TableData::GachaLevelTable], &TableData_Gachalevel::Type, &TableData_Gachalevel::Level),
        levelLists(_tables[TableData::GachaLevelTable], &TableData_Gachalevel::Type),
        weapons(_tables[TableData::WeaponGachaListTable], &TableData_Weapongachalist::ID),
        weaponLists(_tables[TableData::WeaponGachaListTable], &TableData_Weapongachalist::MainGrade),
        armors(_tables[TableData::ArmorGachaListTable], &TableData_Armorgachalist::ID),
        armorLists(_tables[TableData::ArmorGachaListTable], &TableData_Armorgachalist::Type, &TableData_Armorgachalist::MainGrade),
        skills(_tables[TableData::SkillGachaListTable], &TableData_Skillgachalist::ID),
        skillLists(_tables[TableData::SkillGachaListTable], &TableData_Skillgachalist::Grade),
        fixedSkills(_tables[TableData::SkillGachaListTable].Where([](const TableData_Skillgachalist& _row) { return _row.FixEnable; })),
        settings(_tables[TableData::GachaSettingTable]) {
    const std::pair<GachaType, TableData::TableKey<TableData_GachaRateBase>> tables[] = {
        {GachaType::Weapon, TableData::WeaponGachaRateTable},
        {GachaType::Armor, TableData::ArmorGachaRateTable},
        {GachaType::Skill, TableData::SkillGachaRateTable}};
    for (const auto& [type, table] : tables) {
      for (const TableData_GachaRateBase& row : _tables[table]) {
        rates.Add(RowKey(type, row.Grade), row);
        rateLists.Add(RowKey(type), row);
      }
    }
  }

  RowIndex<TableData_Gachabasic> basics;
  RowIndex<TableData_Gachacost> costs;
  RowGroups<TableData_Gachacost> costLists;
  RowIndex<TableData_Gachalevel> levels;
  RowGroups<TableData_Gachalevel> levelLists;
  RowIndex<TableData_GachaRateBase> rates;
  RowGroups<TableData_GachaRateBase> rateLists;
  RowIndex<TableData_Weapongachalist> weapons;
  RowGroups<TableData_Weapongachalist> weaponLists;
  RowIndex<TableData_Armorgachalist> armors;
  RowGroups<TableData_Armorgachalist> armorLists;
  RowIndex<TableData_Skillgachalist> skills;
  RowGroups<TableData_Skillgachalist> skillLists;
  RowList<TableData_Skillgachalist> fixedSkills;
  Settings<GachaSettingType> settings;
};
const IndexStep<GachaIndex> index("gacha");
}

namespace TableManager {
RowPtr<TableData_Gachabasic> Gacha::FindGachaBasicWithType(GachaType _type) { return index->basics.Find(_type); }
std::vector<GachaType> Gacha::GetGachaBasicKeyList() {
  std::vector<GachaType> types;
  for (int32_t type : index->basics.Keys()) types.push_back(static_cast<GachaType>(type));
  return types;
}
const RowList<TableData_Gachacost>& Gacha::FindGachaCostWithTypeList(GachaType _type) { return index->costLists.Find(_type); }
RowPtr<TableData_Gachacost> Gacha::FindGachaCostWithTypeID(GachaType _type, int32_t _id) { return index->costs.Find(_type, _id); }
const RowList<TableData_Gachalevel>& Gacha::FindGachaLevelWithTypeList(GachaType _type) { return index->levelLists.Find(_type); }
RowPtr<TableData_Gachalevel> Gacha::FindGachaLevelWithTypeLevel(GachaType _type, int32_t _level) {
  return index->levels.Find(_type, _level);
}

RowPtr<TableData_GachaRateBase> Gacha::FindGachaRateWithType(GachaType _type, GeneralGradeType _grade) {
  return index->rates.Find(_type, _grade);
}
RowPtr<TableData_GachaRateBase> Gacha::FindGachaRateMaxGradeLevel(GachaType _type) {
  RowPtr<TableData_GachaRateBase> highest;
  for (const TableData_GachaRateBase& row : index->rateLists.Find(_type))
    if (!highest || row.Grade > highest->Grade) highest = &row;
  return highest;
}
float Gacha::FindGachaRateWithTypeRate(GachaType _type, GeneralGradeType _grade, int32_t _level) {
  const size_t level = static_cast<size_t>(_level);
  int32_t sum = 0;
  for (const TableData_GachaRateBase& row : index->rateLists.Find(_type)) sum += row.Ratio[level];
  return static_cast<float>(FindGachaRateWithType(_type, _grade)->Ratio[level]) / static_cast<float>(sum) * 100;
}
std::vector<GeneralGradeType> Gacha::GetGachaRateKeyList(GachaType _type) {
  std::vector<GeneralGradeType> grades;
  for (const TableData_GachaRateBase& row : index->rateLists.Find(_type)) grades.push_back(row.Grade);
  return grades;
}

RowPtr<TableData_Weapongachalist> Gacha::FindWeaponGachaListWithID(int32_t _id) { return index->weapons.Find(_id); }
const RowList<TableData_Weapongachalist>& Gacha::FindWeaponGachaListWithTypeKeyList(GeneralGradeType _grade) {
  return index->weaponLists.Find(_grade);
}
RowPtr<TableData_Armorgachalist> Gacha::FindArmorGachaListWithID(int32_t _id) { return index->armors.Find(_id); }
const RowList<TableData_Armorgachalist>& Gacha::FindArmorGachaListWithTypeKeyList(EquipmentType _equipmentType, GeneralGradeType _grade) {
  return index->armorLists.Find(_equipmentType, _grade);
}
double Gacha::GetArmorGachaWeight(const TableData_Armorgachalist& _row, const List<EquipmentType>& _picked) {
  const bool isPicked = std::ranges::find(_picked, _row.Type) != _picked.end();
  return _row.Ratio * (1 + (isPicked ? static_cast<double>(FindGachaSettingValueFloat(GachaSettingType::ArmorPickUpPercentUp)) : 0));
}
RowPtr<TableData_Skillgachalist> Gacha::FindSkillGachaListWithID(int32_t _id) { return index->skills.Find(_id); }
const RowList<TableData_Skillgachalist>& Gacha::FindSkillGachaListWithTypeKeyList(GeneralGradeType _grade) {
  return index->skillLists.Find(_grade);
}
const RowList<TableData_Skillgachalist>& Gacha::GetSkillGachaFixEnableList() { return index->fixedSkills; }

const std::string& Gacha::FindGachaSettingValue(GachaSettingType _type) { return index->settings.Text(_type); }
int32_t Gacha::FindGachaSettingValueInt(GachaSettingType _type) { return index->settings.Int(_type); }
float Gacha::FindGachaSettingValueFloat(GachaSettingType _type) { return index->settings.Float(_type); }
GeneralGradeType Gacha::GetSkillGachaFixGrade() { return index->settings.Member<GeneralGradeType>(GachaSettingType::SkillGachaFixGrade); }
}
