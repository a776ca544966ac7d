#pragma once
#include "engine/ui/scroll_content.hpp"
#include "ui/common/companion_character_entity.hpp"
#include "ui/common/companion_sort_tab_parent.hpp"
#include "ui/common/preset_companion_equip_slot.hpp"

// One of the player's companions in the list below a preset.
class PresetCompanionSlot : public Component {
 public:
  void Initialize(ContentsType _contents, int32_t _id, bool _isSelected, Action<int32_t> _onClick);

 private:
  FIELDS(PresetCompanionSlot, Component, (Ref<CompanionCharacterEntity>, m_characterBase) (Ref<Node>, m_equipped) (Ref<Node>, m_selected));
};

// Who goes along in one kind of battle. The player presses a companion and then a place, or an empty place and then who shall
// stand there, from the list or from another place.
class PresetView_Companion : public Component {
 public:
  void Initialize(ContentsType _contents);

 private:
  void OnEnabled() override { Listen(m_scrollContent->eventItemUpdate, &PresetView_Companion::OnItem); }
  void InitializeScroll(const CompanionSortTabParent::Companions& _companions);
  void OnItem(int32_t _index, PresetCompanionSlot& _item);
  void OnCompanion(int32_t _id);
  void OnPlace(bool _isTaken, int32_t _slot);
  void Put(int32_t _slot, int32_t _id);
  void Pick(int32_t _id, int32_t _slot);
  void OnClick_Save();
  void OnClick_Clear();

  static constexpr int32_t NONE = -1;
  ContentsType m_contentType = ContentsType::Stage;
  int32_t m_selectedCompanion = NONE, m_selectedSlot = NONE;  // at most one of them is picked
  std::vector<int32_t> m_companions;

  FIELDS(PresetView_Companion, Component, (Ref<CompanionSortTabParent>, m_sortTabParent) (List<Ref<PresetCompanionEquipSlot>>, m_equipSlotList)
    (Ref<ScrollContentOf<PresetCompanionSlot>>, m_scrollContent) (Ref<Node>, m_scrollEmpty));
  METHODS((OnClick_Save) (OnClick_Clear));
};
