#pragma once
#include "balance/index/skins.hpp"
#include "engine/ui/extension_button.hpp"
#include "ui/common/equipment_slot_base.hpp"
#include "ui/common/item_slot_base.hpp"
#include "ui/common/priced_view.hpp"
#include "ui/common/skill_slot_base.hpp"
#include "ui/framework/tooltip_data.hpp"
#include "ui/progress/red_dot.hpp"

// One thing of a set: gear, a skill or a companion. A press explains it.
class ProficiencySlotEntity : public Component {
 public:
  void Initialize(const TableData_Proficiencybasic& _table, int32_t _index);

  FIELDS(ProficiencySlotEntity, Component, (Ref<EquipmentSlotBase>, m_equipmentSlotBase) (Ref<SkillSlotBase>, m_skillSlotBase) (Ref<ItemSlotBase>, m_itemSlotBase)
    (Ref<Node>, m_lock) (Ref<TooltipData_TitleDescription>, m_tooltip_Item));
};

// One set. Once all of it is owned, the set can be studied level by level.
class ProficiencyEntity : public PricedView {
 public:
  void Initialize(const TableData_Proficiencybasic& _table);

 private:
  void OnEnabled() override;
  void OnChange(int32_t) { ShowStateSoon(); }
  void ShowState() override;
  void SetDescription();
  void SetButton();
  void OnClickUpgrade();

  RowPtr<TableData_Proficiencybasic> m_tableData;

  FIELDS(ProficiencyEntity, PricedView, (List<Ref<ProficiencySlotEntity>>, m_slotList) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_statusName)
    (Ref<LocalizeString>, m_beforeStatus) (Ref<LocalizeString>, m_afterStatus) (Ref<Element>, m_arrowIcon) (Ref<Node>, m_lockBtn) (Ref<Node>, m_maxBtn)
    (Ref<ExtensionButton>, m_upgradeBtn_Active) (Ref<Node>, m_upgradeBtn_Deactive) (Ref<AtlasImage>, m_currencyIcon_Active)
    (Ref<AtlasImage>, m_currencyIcon_Deactive) (Ref<LocalizeString>, m_price_Active) (Ref<LocalizeString>, m_price_Deactive)
    (Ref<RedDotOf<int32_t>>, m_reddot));
  METHODS((OnClickUpgrade));
};
