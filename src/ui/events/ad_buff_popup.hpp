#pragma once
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/shops/shop_keeper.hpp"

// A lamp that makes the party stronger while it burns. The last one cannot be lit: it burns with all others.
class AdBuffEntity : public Component {
 public:
  void Initialize(int32_t _boost);
  void OnClick();

 private:
  void OnFrame() override;

  int32_t m_boost = 0;
  bool m_isBurning = false;

  FIELDS(AdBuffEntity, Component, (Ref<AtlasImage>, m_icon) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_desc) (Ref<LocalizeString>, m_amount)
    (Ref<Node>, m_timeObject) (Ref<LocalizeString>, m_timeText) (Ref<Node>, m_adIcon) (Ref<Node>, m_freeIcon) (Ref<UIParticleController>, m_centerParticle)
    (Ref<UIParticleController>, m_particle));
  METHODS((OnClick));
};

class AdBuffPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void OnEnter() override;
  void Initialize();

  FIELDS(AdBuffPopup, GuiBase, (List<Ref<AdBuffEntity>>, m_adBuffEntityList) (Ref<ShopAdDelLink>, m_adLink));
};

// The way there from the main screen, with a small light for each lamp that burns.
class AdBuffButtonEntity : public Component {
 public:
  void Show(int32_t _boost);

 private:
  FIELDS(AdBuffButtonEntity, Component, (Ref<AtlasImage>, m_icon));
};

class AdBuffButton : public Component {
 public:
  void OnClick();

 private:
  void OnFixedStep() override;

  FIELDS(AdBuffButton, Component, (List<Ref<AdBuffButtonEntity>>, m_buffButtonEntity));
  METHODS((OnClick));
};
