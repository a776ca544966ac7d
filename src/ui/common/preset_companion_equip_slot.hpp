#pragma once
#include "growth/companion_data_manager.hpp"
#include "ui/common/companion_card.hpp"

// A place for a companion in the working copy of a preset: empty, or with whoever goes along.
class PresetCompanionEquipSlot : public CompanionCard {
 public:
  using OnPress = Action<bool, int32_t>;  // whether somebody stands here, and which place it is
  void Initialize(ContentsType _contents, int32_t _slot, OnPress _onPress);
  int32_t GetUnitID() const { return m_userData ? m_userData->ID() : -1; }
  void SetActiveSelected(bool _isShown) { m_selected->SetActive(_isShown); }

 private:
  void OnClick() { m_onPress(m_userData.has_value(), m_slotIndex); }

  int32_t m_slotIndex = 0;
  std::optional<CompanionUserData> m_userData;
  OnPress m_onPress;

  FIELDS(PresetCompanionEquipSlot, CompanionCard, (Ref<Node>, m_emptyObject) (Ref<Node>, m_disableObject) (Ref<LocalizeString>, m_totalPowerText)
    (Ref<Node>, m_selected));
  METHODS((OnClick));
};
