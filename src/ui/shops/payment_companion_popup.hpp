#pragma once
#include "balance/index/shops.hpp"
#include "base/action.hpp"
#include "engine/ui/skeleton_graphic.hpp"
#include "ui/common/priced_button.hpp"
#include "ui/common/skill_slot_base.hpp"
#include "ui/framework/gui_base.hpp"

// A companion in the shop: large, or as on the road.
class ShopCompanionIllustOffset : public Component {
 public:
  void SetActive(bool _isLarge) {
    m_active->SetActive(_isLarge);
    m_sd->SetActive(!_isLarge);
  }

 private:
  FIELDS(ShopCompanionIllustOffset, Component, (Ref<SkeletonGraphic>, m_active) (Ref<SkeletonGraphic>, m_sd));
};

// One skill of a companion who can be bought.
class PaymentCompanionSkillInfo : public Component {
 public:
  void Initialize(const RowPtr<TableData_Playercharacter>& _table);
  void OnClick();

 private:
  RowPtr<TableData_Playercharacter> m_characterTable;

  FIELDS(PaymentCompanionSkillInfo, Component, (CompanionSkillType, m_skillType) (Ref<SkillSlotBase>, m_skillSlot) (Ref<LocalizeString>, m_nameText));
  METHODS((OnClick));
};

// Who is this? Looks, nature and skills of a companion before the first pieces are bought.
class PaymentCompanionPopup : public GuiBase {
 public:
  void Initialize(const TableManager::Shop_Table& _product, Action<> _onConfirm);

 private:
  void OnClick_Sd();
  void OnClick_Price();

  Ref<Node> m_illust;
  bool m_isLarge = true;
  Action<> m_priceAction;

  FIELDS(PaymentCompanionPopup, GuiBase, (Ref<Node>, m_illustParent) (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_descText)
    (Ref<AtlasImage>, m_elementIcon) (Ref<AtlasImage>, m_classIcon) (Ref<AtlasImage>, m_currencyIcon) (Ref<PricedButton>, m_priceButton) (Ref<LocalizeString>, m_priceText)
    (Ref<LocalizeString>, m_pieces) (List<Ref<PaymentCompanionSkillInfo>>, m_skills));
  METHODS((OnClick_Sd) (OnClick_Price));
};
