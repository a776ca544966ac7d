#pragma once
#include "balance/index/equipment.hpp"
#include "growth/new_mark.hpp"
#include "growth/rules/growth_state.hpp"
#include "growth/rules/stats.hpp"

// One item of equipment as the player has it now; level 0 is one that he never had.
class EquipmentData {
 public:
  explicit EquipmentData(int32_t _id) : m_id(_id) {}
  EquipmentData(int32_t _id, int32_t _amount, int32_t _level, int32_t _awaken, int32_t _bonusEffect,
                bool _maxLevelEffect);  // a free-standing one, to show

  int32_t ID() const { return m_id; }
  int32_t Amount() const { return Item().amount; }
  int32_t Level() const { return Item().lv; }
  int32_t Awaken() const { return Item().awaken; }
  int32_t BonusEffect() const { return Item().shold; }  // how many special effects are taken
  bool MaxLevelEffect() const { return Item().mhold > 0; }
  bool Equipped() const;
  bool IsUsed() const { return Level() > 0; }
  NewMark Mark() const { return {"EquipmentData", m_id}; }
  RowPtr<TableData_Equipmentbasic> Table() const { return TableManager::Equipment::GetEquipmentBasic(m_id); }
  RowPtr<TableData_Equipmentbasic> NextTable() const { return TableManager::Equipment::GetEquipmentBasic(Table()->NextGrade); }

  int32_t GetMaxLevel() const;  // at this step of awakening
  bool IsMaxLevel() const { return Level() >= GetMaxLevel(); }
  bool IsMaxAwaken() const { return Awaken() >= Table()->MaxAwaken; }
  int32_t GetMaxEffectLevel() const;
  bool IsMaxEffectLevel() const { return BonusEffect() >= GetMaxEffectLevel(); }
  BigInteger GetUpgradeCost() const;
  bool IsValidUpgradeCost() const;
  bool IsPossibleUpgrade() const;
  bool IsValidAwakeCost() const;
  bool IsPossiblePromote() const { return bool(NextTable()); }
  bool IsValidPromoteCost() const;
  bool IsPossiblePickSpecialEffect() const;
  bool IsPossiblePickMaxLevelEffect() const;

  // What it brings while it is owned and while it is worn, with so many levels or steps more.
  Growth::Stats GetHoldStatusValue(int32_t _offset = 0) const;
  Growth::Stats GetEquipStatusValue(int32_t _offset = 0) const;
  Growth::Stats GetAwakenHoldStatusValue(int32_t _offset = 0) const;
  Growth::Stats GetAwakenEquipStatusValue(int32_t _offset = 0) const;

 private:
  const SEquip& Item() const;

  int32_t m_id;
  std::optional<SEquip> m_shown;
};
