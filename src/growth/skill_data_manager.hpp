#pragma once
#include "balance/index/skills.hpp"
#include "base/action.hpp"
#include "base/event.hpp"
#include "battle/basics/enums.hpp"
#include "core/singleton_data.hpp"
#include "growth/new_mark.hpp"
#include "growth/rules/growth_state.hpp"

// One skill as the player has it now; level 0 is one that he never had.
class SkillUserData {
 public:
  explicit SkillUserData(int32_t _id) : m_id(_id) {}
  int32_t ID() const { return m_id; }
  int32_t Amount() const { return Item().amount; }
  int32_t Level() const { return Item().lv; }
  int32_t Awaken() const { return Item().awaken; }
  bool Use() const { return Level() > 0; }
  int32_t BonusSkillLevel() const;  // from the player's totals
  int32_t TotalSkillLevel() const { return Level() + BonusSkillLevel(); }
  bool IsMaxAwaken() const;  // pieces left over can be taken apart
  NewMark Mark() const { return {"SkillUserData", m_id}; }
  RowPtr<TableData_Skillbase> SkillBase() const { return TableManager::Skill::FindSkillBaseWithID(m_id); }

 private:
  const SSkill& Item() const;
  int32_t m_id;
};

// The player's skills and the sets of them that he fights with. A set holds four skills for each of both styles. Screens
// change a working copy; applying it makes it count.
class SkillDataManager : public SingletonData<SkillDataManager> {
 public:
  static inline Event<int32_t> OnChangeSkillInformation;
  static inline Event<> OnChangeSkillPower;
  static inline Event<int32_t> OnChangeSkillPresetEvent;  // another set was chosen
  static inline Event<int32_t> OnChangeStyleEvent;        // 0 or 1: the first or second style
  static inline Event<> OnChangeSkillPresetDataEvent;     // what is in them

  SkillUserData GetOwnUserSkill(int32_t _id) const { return SkillUserData(_id); }
  BigInteger GetSkillUpgradeCost(int32_t _id) const;
  int32_t GetSkillMaxLevel(int32_t _id) const;
  bool IsSufficientSkillUpgradeCost(int32_t _id) const;
  bool IsNotMaxSkillLevel(int32_t _id) const;
  bool IsMaxAwakenSkill(int32_t _id) const;
  bool IsSufficientSkillAwakenCost(int32_t _id) const;
  bool IsPossibleSkillAwaken(int32_t _id) const;
  bool IsAnyPossibleSkillAwakenAll(StyleType _style) const;  // None: of any style

  void Send_UpgradeSkillLevel(int32_t _id, Action<> _callback);
  void Send_UpgradeSkillAwaken(int32_t _id, Action<> _callback);
  void Send_DecomposeSkill(int32_t _id, int32_t _amount, Action<> _callback);

  // In force.
  int32_t GetCurrentPresetID(ContentsType _content) const;
  void ChangePreset(ContentsType _content, int32_t _presetID);
  int32_t GetCurrentSelectStyleID(ContentsType _content) const;  // 0 or 1
  StyleType GetCurrentSelectStyleType(ContentsType _content) const;
  void ChangeSelectStyle(ContentsType _content);
  static StyleType GetCurrentFirstStyle(ContentsType) { return StyleType::OneHandMeele; }
  static StyleType GetCurrentSecondStyle(ContentsType) { return StyleType::Magician; }
  int32_t GetSkillSlot(ContentsType _content, int32_t _presetID, StyleType _style, SkillSlot _slot) const;  // 0: nothing there
  int32_t GetSlotSkillID(ContentsType _content, SkillSlot _slot) const;                                     // of the set and style in use
  bool IsEmptyPreset(ContentsType _content, int32_t _presetID) const;

  // The working copy.
  int32_t Temp_GetSkillSlotStyleID(ContentsType _content, int32_t _presetID, StyleType _style, SkillSlot _slot) const;
  bool IsEquippedSkill(ContentsType _content, int32_t _presetID, int32_t _id) const;
  bool IsCurrentPresetEquippedSkill(ContentsType _content, int32_t _id) const {
    return IsEquippedSkill(_content, GetCurrentPresetID(_content), _id);
  }
  void ChangeSkillSlotStyleID(ContentsType _content, int32_t _presetID, SkillSlot _slot, StyleType _style, int32_t _skillID);
  void ClearPresetData(ContentsType _content, int32_t _presetID);
  void ReleasePresetDataAll(ContentsType _content);
  bool IsApplyCheckAll(ContentsType _content) const;  // nothing differs from what is in force
  void Send_SkillPresetApply(ContentsType _content, int32_t _presetID, Action<> _callback);

 private:
  using Places = std::array<int32_t, 8>;  // four of each style
  Places PlacesOf(ContentsType _content, int32_t _presetID) const;
  Places EditedPlaces(ContentsType _content, int32_t _presetID) const;
  void Finish(ErrorCode _code, int32_t _id, const Action<>& _callback);

  std::map<std::pair<ContentsType, int32_t>, Places> m_edited;
  std::map<ContentsType, int32_t> m_styles;
};
