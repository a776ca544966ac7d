#pragma once
#include "engine/ui/scroll_content.hpp"
#include "ui/common/companion_character_entity.hpp"
#include "ui/common/companion_sort_tab_parent.hpp"
#include "ui/framework/gui_base.hpp"

// All companions as cards. The details of one open in place of this screen.
class CompanionPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;
  void RefreshScroll() { m_scrollContent->TryListUpdate(); }

 private:
  void OnEnter() override { Listen(m_scrollContent->eventItemUpdate, &CompanionPopup::OnItem); }
  void OnItem(int32_t _index, CompanionCharacterEntity& _item);
  void OnCard(int32_t _id);

  CompanionSortTabParent::Companions m_companions;

  FIELDS(CompanionPopup, GuiBase, (Ref<ScrollContentOf<CompanionCharacterEntity>>, m_scrollContent) (Ref<CompanionSortTabParent>, m_sortTabParent));
};
