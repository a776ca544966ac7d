#pragma once
#include "balance/index/skins.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/skeleton_graphic.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "net/protocol/growth_states.hpp"

// The stars of one sign. Its movement lights them one after the other; here it stands still at what the player has lit, and
// runs on to the next star when he completes one. Meanwhile he can only watch.
class UIStellaSkeletonGraphics : public Component {
 public:
  void Initialize(ConstellationType _type);

 private:
  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;
  void OnChange();
  void PlayTo(std::optional<float> _time);  // or stand still
  float LitTime(int32_t _stars) const;      // when so many stars are lit
  void ShowLevel();
  void PutOnStar(Element& _element, int32_t _star);

  ConstellationType m_currentType = ConstellationType::None;
  SConstellation m_userData;
  std::optional<float> m_playsTo;

  FIELDS(UIStellaSkeletonGraphics, Component, (Ref<SkeletonGraphic>, m_skeleton) (Ref<Element>, m_levelParent) (Ref<LocalizeString>, m_levelText)
    (Ref<UIParticleController>, m_upgradeParticle) (List<Ref<Element>>, m_slotPositions));
};
