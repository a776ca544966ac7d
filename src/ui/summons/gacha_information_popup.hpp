#pragma once
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/summons/gacha_popup.hpp"

// A tab of the book: chances, or levels and their rewards.
class GachaInfoTabEntity : public Component {
 public:
  void Initialize(const std::string& _name, bool _isSelected, Action<> _onClick);

 private:
  void OnClick() { m_onClick(); }
  Action<> m_onClick;

  FIELDS(GachaInfoTabEntity, Component, (Ref<Node>, m_selected) (Ref<LocalizeString>, m_selectedName) (Ref<Node>, m_unselected) (Ref<LocalizeString>, m_unselectedName));
  METHODS((OnClick));
};

// A thing that can come, with its share among those of its grade.
class GachaItemEntity : public Component {
 public:
  void Initialize(const WealthValue& _thing, const std::string& _share);

  FIELDS(GachaItemEntity, Component, (Ref<RewardSlotBase>, m_slot) (Ref<LocalizeString>, m_rate));
};

// One grade: its chance, and below it what can come.
class GachaEquipEntity : public Component {
 public:
  void Initialize(GachaType _type, EquipmentType _equipment, GeneralGradeType _grade, int32_t _level);

  FIELDS(GachaEquipEntity, Component, (Ref<AtlasImage>, m_gradeIcon) (Ref<LocalizeString>, m_rate) (Ref<Node>, m_itemParent));
};

// A summon level: how many summons lead to it, and its reward.
class GachaLevelInfoEntity : public Component {
 public:
  void Initialize(const TableData_Gachalevel& _row, bool _isTaken);

  FIELDS(GachaLevelInfoEntity, Component, (Ref<RewardSlotBase>, m_rewardSlot) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_desc) (Ref<Node>, m_lockObj));
};

// What a summon can bring, and what its levels give.
class GachaInformationPopup : public GuiBase {
 public:
  void Initialize(GachaType _type);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;

 private:
  void OnEnter() override { Listen(ButtonBase<EquipmentType>::OnClickEvent, &GachaInformationPopup::OnClick_ArmorTab); }
  void Refresh();
  void ShowChances();
  void ShowLevels();
  void OnClick_ArmorTab(EquipmentType _type);
  void OnClick_Add() { ChangeLevel(1); }
  void OnClick_Minus() { ChangeLevel(-1); }
  void ChangeLevel(int32_t _by);

  GachaType m_type = GachaType::Weapon;
  EquipmentType m_equipmentType = EquipmentType::Hat;
  bool m_showsLevels = false;
  int32_t m_rateLevel = 0;

  FIELDS(GachaInformationPopup, GuiBase, (Ref<Node>, m_tabBar) (List<Ref<GachaInfoTabEntity>>, m_tabs) (Ref<Node>, m_levelStepper) (Ref<LocalizeString>, m_levelText)
    (Ref<Node>, m_armorTab) (Ref<GachaEquipmentButtonMenuBase>, m_armorMenu) (Ref<Element>, m_rateArea) (Ref<Node>, m_rateParent) (Ref<Node>, m_levelArea)
    (Ref<Node>, m_levelParent));
  METHODS((OnClick_Add) (OnClick_Minus));
};
