#pragma once
#include "engine/ui/skeleton_graphic.hpp"
#include "modes/pvp_data_manager.hpp"
#include "ui/common/ui_extension_currency_button.hpp"
#include "ui/framework/gui_base.hpp"

// One side of a duel: the hero with his companions, his name and power.
class UIPvpMatchInformation : public Component {
 public:
  void Initialize();  // the player himself
  void Initialize(const std::string& _name, const SVerifyPlayer& _target);

 private:
  void Show(const std::string& _name, const BigInteger& _power, int32_t _cloth, int32_t _weapon, const std::vector<int32_t>& _companions);

  FIELDS(UIPvpMatchInformation, Component, (bool, m_flip) (Ref<Element>, m_characterGroup) (Ref<SkeletonGraphic>, m_playerCharacter)
    (List<Ref<SkeletonGraphic>>, m_companionList) (Ref<LocalizeString>, m_nickname) (Ref<LocalizeString>, m_power));
};

// Both sides before they meet. By itself, between duels that follow each other, it only tells who comes next.
class PvpMatchingPopup : public GuiBase {
 public:
  // Opens this with somebody, or the popup that sells tickets when there is none.
  static void FindSomebody(bool _isAuto);
  void OnExit() override;

 private:
  void Show(int64_t _id, const std::string& _name, const SVerifyPlayer& _target, bool _isAuto);
  void InitializeButton();
  Routine CoNextBattle();
  void Fight(Action<> _begin);
  void OnClick_TargetInfo();
  void OnClick_Reroll();

  int64_t m_targetId = 0;
  bool m_isAuto = false;

  FIELDS(PvpMatchingPopup, GuiBase, (Ref<Node>, m_exitButton) (Ref<UIPvpMatchInformation>, m_player) (Ref<UIPvpMatchInformation>, m_target)
    (Ref<Node>, m_targetInfoBtn) (Ref<Node>, m_buttonGroup) (Ref<UIExtensionCurrencyButton>, m_changeBtn) (Ref<UIExtensionCurrencyButton>, m_quickBtn)
    (Ref<UIExtensionCurrencyButton>, m_fightBtn) (Ref<Node>, m_nextBattleNotice));
  METHODS((OnClick_TargetInfo));
};
