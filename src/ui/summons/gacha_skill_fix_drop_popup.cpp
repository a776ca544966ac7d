#include "balance/index/gacha.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/common/skill_slot_base.hpp"
#include "ui/framework/gui_base.hpp"

// The skills of which one comes for sure once the gauge of the skill summons is full.
class GachaSkillFixDropInfomationPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override {
    m_notice->SetLocaleKey("ui_gacha_s_skill_possible_pickup_notice",
                           {"<color=#F3435C>" + ToText(TableManager::Gacha::GetSkillGachaFixGrade()) + "</color>"});
    m_scrollContent->TryListUpdate(static_cast<int32_t>(TableManager::Gacha::GetSkillGachaFixEnableList().size()));
  }

 private:
  void OnEnter() override { Listen(m_scrollContent->eventItemUpdate, &GachaSkillFixDropInfomationPopup::OnItem); }
  void OnItem(int32_t _index, SkillSlotBase& _slot) {
    _slot.InitializeTable(TableManager::Gacha::GetSkillGachaFixEnableList()[static_cast<size_t>(_index)].ID);
  }

  FIELDS(GachaSkillFixDropInfomationPopup, GuiBase, (Ref<LocalizeString>, m_notice) (Ref<ScrollContentOf<SkillSlotBase>>, m_scrollContent));
};
REGISTER(Component, GachaSkillFixDropInfomationPopup);
