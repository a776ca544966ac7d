#include "ui/companions/companion_popup.hpp"

#include "core/helper_sound.hpp"
#include "core/utils.hpp"
#include "ui/companions/companion_infomation_popup.hpp"
#include "ui/framework/gui_manager.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"

REGISTER(Component, CompanionPopup);

static constexpr int32_t GuidedCompanion = 1002;

void CompanionPopup::Initialize_Linked(const List<int32_t>&) {
  m_sortTabParent->Initialize({this, [this](const CompanionSortTabParent::Companions& _companions) {
                                 m_companions = _companions;
                                 m_scrollContent->TryListUpdate(static_cast<int32_t>(m_companions.size()));
                               }});
}

void CompanionPopup::OnItem(int32_t _index, CompanionCharacterEntity& _item) {
  const int32_t id = m_companions.at(static_cast<size_t>(_index)).ID();
  _item.Initialize(id, true, {this, &CompanionPopup::OnCard});
  Utils::GetOrAddComponent<QuestGuidePointerEvent>(_item.GetNode())
      .SetEmphasisType(id == GuidedCompanion ? QuestEmphasisType::CompanionFirstSlot : QuestEmphasisType::None);
}

void CompanionPopup::OnCard(int32_t _id) {
  Helper_Sound::Play_BtnSFX();
  const auto comeBack = [this] {
    GuiManager::Instance().Show<CompanionPopup>(GuiLayer::Layer3);
    RefreshScroll();
  };
  GuiManager::Instance().Show<CompanionInfomationPopup>(GuiLayer::Layer3)->Initialize(_id, m_companions, {this, comeBack});
  OnExit();
}
