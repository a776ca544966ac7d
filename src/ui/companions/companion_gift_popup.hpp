#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/extension_button.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "growth/companion_user_data.hpp"
#include "ui/common/player_profile_slot.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// One kind of gift. A held button gives one after the other, but none that would be wasted in part.
class CompanionGiftEntity : public Component {
 public:
  void Initialize(const CompanionUserData& _companion, const TableData_Companiongift& _gift, Action<> _onGiven);

 private:
  void OnClick_SendGift();

  CompanionUserData m_companion{0};
  int32_t m_giftID = 0;
  Action<> m_onGiven;

  FIELDS(CompanionGiftEntity, Component, (Ref<RewardSlotBase>, m_slotBase) (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_descText)
    (Ref<ExtensionButton>, m_giftBtn_Active) (Ref<Node>, m_giftBtn_Deactive) (Ref<LocalizeString>, m_giftPoint));
  METHODS((OnClick_SendGift));
};

// Presents for a companion. Affection makes him stronger.
class CompanionGiftPopup : public GuiBase {
 public:
  void Initialize(const CompanionUserData& _companion);

 private:
  void OnEnter() override;
  void OnItem(int32_t _index, CompanionGiftEntity& _item);
  void Refresh();

  CompanionUserData m_companion{0};

  FIELDS(CompanionGiftPopup, GuiBase, (Ref<PlayerProfileSlot>, m_slot) (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_levelText) (Ref<Gauge>, m_gauge)
    (Ref<LocalizeString>, m_expText) (Ref<LocalizeString>, m_bonusTitle) (Ref<LocalizeString>, m_currentBonus) (Ref<LocalizeString>, m_nextBonus)
    (Ref<AtlasImage>, m_arrowIcon) (Opt<UIParticleController>, m_giftParticle) (Ref<ScrollContentOf<CompanionGiftEntity>>, m_scrollContent));
};
