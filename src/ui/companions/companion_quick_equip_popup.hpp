#pragma once
#include "engine/ui/extension_button.hpp"
#include "ui/common/preset_companion_equip_slot.hpp"
#include "ui/common/preset_content_scroll.hpp"
#include "ui/framework/gui_base.hpp"

// Puts one companion into the party of one kind of battle, at once.
class CompanionQuickEquipPopup : public GuiBase {
 public:
  void Initialize(const CompanionUserData& _companion);

 private:
  void OnCreate() override;
  void OnContents(ContentsType) { InitializeSlots(); }
  void InitializeSlots();
  void OnSlot(bool _isTaken, int32_t _slot);
  void OnRemove(int32_t _slot);
  void Apply();

  CompanionUserData m_companion{0};

  FIELDS(CompanionQuickEquipPopup, GuiBase, (Ref<PresetContentScroll>, m_presetScroll) (List<Ref<PresetCompanionEquipSlot>>, m_slots)
    (List<Ref<ExtensionButton>>, m_buttonList));
};
