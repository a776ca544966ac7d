#pragma once
#include "engine/ui/scroll_content.hpp"
#include "ui/common/equipment_slot_base.hpp"

// One relic: what it gives, and how likely a draw raises it.
class EquipmentRelicEntity : public Component {
 public:
  void Initialize(int32_t _id);

  FIELDS(EquipmentRelicEntity, Component, (Ref<EquipmentSlotBase>, m_equipmentSlot) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_statusName)
    (Ref<LocalizeString>, m_beforeValue) (Ref<LocalizeString>, m_afterValue) (Ref<LocalizeString>, m_level) (Ref<LocalizeString>, m_ratio)
    (Ref<Node>, m_arrow) (Ref<Node>, m_lock));
};

// The draw that raises relics: one at a time, or as many as the player can pay.
class EquipmentRelicGachaEntity : public Component {
 public:
  void Initialize();

 private:
  void OnEnabled() override;
  void OnCurrency(CurrencyType _type);
  void OnClick_Gacha();
  void OnClick_GachaAll();

  FIELDS(EquipmentRelicGachaEntity, Component, (Ref<Node>, m_gachaBtn_Enable) (Ref<Node>, m_gachaBtn_Disable) (Ref<Node>, m_maxBtn)
    (Ref<AtlasImage>, m_gachaIcon_Enable) (Ref<AtlasImage>, m_gachaIcon_Disable) (Ref<LocalizeString>, m_gachaPrice_Enable)
    (Ref<LocalizeString>, m_gachaPrice_Disable) (Ref<Node>, m_gachaAllBtn_Enable) (Ref<AtlasImage>, m_gachaAllIcon_Enable)
    (Ref<LocalizeString>, m_gachaAllPrice_Enable) (Ref<LocalizeString>, m_gachaAllTitle_Enable));
  METHODS((OnClick_Gacha) (OnClick_GachaAll));
};

// All relics, owned ones first.
class CharacterEquipmentView_Relic : public Component {
 private:
  void OnEnabled() override;
  void InitializeScroll();
  void OnItem(int32_t _index, EquipmentRelicEntity& _entity);

  std::vector<int32_t> m_relicList;

  FIELDS(CharacterEquipmentView_Relic, Component, (Ref<EquipmentRelicGachaEntity>, m_gachaEntity) (Ref<ScrollContentOf<EquipmentRelicEntity>>, m_scrollContent));
};
