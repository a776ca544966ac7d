#pragma once
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/skeleton_graphic.hpp"
#include "ui/common/character_use_equip_slot.hpp"

// One stat with its total, always up to date.
class UIStatusText : public Component {
 public:
  void Initialize(StatusType _eType);
  void Refresh() { Initialize(m_eStatusType); }

 private:
  void OnEnabled() override;
  void OnChangeStatus(StatusType _eType);

  FIELDS(UIStatusText, Component, (StatusType, m_eStatusType) (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_valueText));
};

// The left half of the character and equipment screens: who the player is, what he wears, and what it all adds up to.
class CharacterInformationParent : public Component {
 public:
  void Initialize(bool _bIsStatus);  // otherwise for the equipment screen, with its two quick buttons

 private:
  void OnEnabled() override;
  void RefreshLevel();
  void RefreshPower();
  void RefreshScrollContent();
  void RefreshCharacterSkin();
  void Initialize_EquipmentSlot();
  void ScrollContent_EventUpdate(int32_t _nIndex, UIStatusText& _text);
  void OnClick_QuickWearEquipButton();
  void OnClick_QuickUpgradeEquipButton();

  FIELDS(CharacterInformationParent, Component, (Opt<LocalizeString>, m_levelText) (Opt<LocalizeString>, m_powerText) (List<Ref<UIStatusText>>, m_liMainStatus)
    (Ref<ScrollContentOf<UIStatusText>>, m_scrollContent) (List<Ref<CharacterUseEquipSlot>>, m_liEquipSlots) (Ref<Node>, m_equipmentQuickBtnGrid)
    (Opt<SkeletonGraphic>, m_characterSkeleton));
  METHODS((OnClick_QuickWearEquipButton) (OnClick_QuickUpgradeEquipButton));
};
