#pragma once
#include "engine/ui/scroll_content.hpp"
#include "ui/common/character_information_parent.hpp"
#include "ui/common/priced_view.hpp"
#include "ui/equipment/equipment_effects.hpp"
#include "ui/equipment/equipment_information_view_upper.hpp"
#include "ui/equipment/equipment_inventory_slot.hpp"
#include "ui/equipment/status_description_parent.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/progress/unlock_contents.hpp"

ENUM(CharacterEquipmentCategoryType, (General, 0) (Jewel) (Relic));

// A tab of the screen; a locked one tells what opens it.
class CharacterEquipmentCategoryButton : public ButtonBase<CharacterEquipmentCategoryType> {
 public:
  void OnClick() override;

  FIELDS(CharacterEquipmentCategoryButton, ButtonBase<CharacterEquipmentCategoryType>, (Opt<UnlockContents>, m_unlock));
};
using CharacterEquipmentCategoryMenu = ButtonMenuBase<CharacterEquipmentCategoryType, CharacterEquipmentCategoryButton>;
class CharacterEquipmentCategoryMenuBase : public CharacterEquipmentCategoryMenu {
  FIELDS(CharacterEquipmentCategoryMenuBase, CharacterEquipmentCategoryMenu);
};
TABS(CharacterEquipmentParentTabButton, CharacterEquipmentButtonMenuBase, EquipmentType);

// The chosen item, in the left half.
class EquipmentInformationParent : public PricedView {
 public:
  void Initialize(int32_t _equipID, Action<> _onExit);

 private:
  void OnEnabled() override;
  void ShowState() override;
  void Refresh();
  void OnExit() { m_onExit(); }

  int32_t m_id = 0;
  Action<> m_onExit;

  FIELDS(EquipmentInformationParent, PricedView, (Ref<EquipmentInformationViewUpper>, m_infoView_Upper) (Ref<UIStatusDescriptionParent>, m_holdStatus)
    (Ref<UIStatusDescriptionParent>, m_equipStatus) (Ref<EquipmentMaxLevelParent>, m_maxLevelParent) (Ref<EquipmentSpecialParent>, m_specialParent));
  METHODS((OnExit));
};

// All gear of one kind, owned or not.
class CharacterEquipmentView_General : public Component {
 public:
  Event<int32_t> SelectEvent;  // 0: nothing any more
  void Initialize(EquipmentType _type);
  void Select(int32_t _equipID);  // keeps the kind that is shown
  EquipmentType GetLinked(const List<int32_t>& _numbers) const { return m_tab->GetLinked(_numbers, EquipmentType::Weapon, 1); }

 private:
  void OnEnabled() override;
  void OnItem(int32_t _index, EquipmentInventorySlot& _slot);
  void OnSelect(int32_t _id);
  void OnClick_Compose();

  EquipmentType m_type = EquipmentType::Weapon;
  int32_t m_selected = 0;

  FIELDS(CharacterEquipmentView_General, Component, (Ref<CharacterEquipmentButtonMenuBase>, m_tab) (Ref<ScrollContentOf<EquipmentInventorySlot>>, m_scrollContent));
  METHODS((OnClick_Compose));
};

class CharacterEquipmentParent : public Component {
  FIELDS(CharacterEquipmentParent, Component, (Ref<CharacterEquipmentCategoryMenuBase>, m_tab) (Ref<CharacterEquipmentView_General>, m_viewGeneral)
    (Ref<Node>, m_viewJewel) (Ref<Node>, m_viewRelic));
  friend class CharacterEquipmentPopup;
};

// Gear, jewels and relics. The left half shows the character, or the chosen item. Links name the tab by its number, and behind it
// the kind of gear and an item.
class CharacterEquipmentPopup : public GuiBase {
 public:
  void Initialize(CharacterEquipmentCategoryType _category, EquipmentType _type);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;
  void OpenEquipmentInformation(int32_t _equipID);  // 0: the character again
  void OnExit() override;

 private:
  void OnEnter() override;
  void OnFinish() override;
  void OnLeave() override;
  void ShowCategory(CharacterEquipmentCategoryType _category);

  EquipmentType m_type = EquipmentType::Weapon;
  int32_t m_selected = 0;

  FIELDS(CharacterEquipmentPopup, GuiBase, (Ref<Node>, m_bottomParent) (Ref<CharacterInformationParent>, m_characterInformationParent)
    (Ref<EquipmentInformationParent>, m_equipmentInformationParent) (Ref<CharacterEquipmentParent>, m_characterEquipmentParent));
};
