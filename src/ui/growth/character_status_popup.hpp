#pragma once
#include "ui/common/character_information_parent.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/growth/character_upgrade_view_awake_power.hpp"
#include "ui/growth/character_upgrade_view_enchant.hpp"
#include "ui/growth/character_upgrade_view_general.hpp"
#include "ui/progress/unlock_contents.hpp"

ENUM(CharacterStatusButtonType, (GeneralStatus, 0) (EnchantStatus) (AwakeStatus) (D));

// A tab that tells what is missing while its contents are closed.
class CharacterStatusButtonBase : public ButtonBase<CharacterStatusButtonType> {
 public:
  void OnClick() override;

  FIELDS(CharacterStatusButtonBase, ButtonBase<CharacterStatusButtonType>, (Ref<UnlockContents>, m_unlock));
};
using CharacterStatusButtonMenuOf = ButtonMenuBase<CharacterStatusButtonType, CharacterStatusButtonBase>;
class CharacterStatusButtonMenuBase : public CharacterStatusButtonMenuOf {
  FIELDS(CharacterStatusButtonMenuBase, CharacterStatusButtonMenuOf);
};

// The right half of the character screen: one of its views at a time.
class CharacterUpgradeParent : public Component {
 public:
  void Initialize(CharacterStatusButtonType _eType);
  void SetAwakePowerPresetIndex(int32_t _index) { m_upgradeView_AwakePower->Initialize(_index); }

 private:
  void OnEnabled() override;
  void OnClickTabButton(CharacterStatusButtonType _eType);
  void RefreshView();

  CharacterStatusButtonType m_eCurrentType = CharacterStatusButtonType::GeneralStatus;

  FIELDS(CharacterUpgradeParent, Component, (Ref<CharacterStatusButtonMenuBase>, m_buttonTab) (Ref<CharacterUpgradeView_General>, m_upgradeView_General)
    (Ref<CharacterUpgradeView_Enchant>, m_upgradeView_Enchant) (Ref<CharacterUpgradeView_AwakePower>, m_upgradeView_AwakePower));
};

// Where the player spends what he has won on himself. Links name the tab by its number, and behind it the
// preset of awaken power to show.
class CharacterStatusPopup : public GuiBase {
 public:
  void Initialize(CharacterStatusButtonType _status);
  void Initialize_Linked(const List<int32_t>& _subIndex) override;

 private:
  void OnFinish() override;

  FIELDS(CharacterStatusPopup, GuiBase, (Ref<Node>, m_bottomParent) (Ref<CharacterUpgradeParent>, m_upgradeParent)
    (Ref<CharacterInformationParent>, m_informationParent));
};
