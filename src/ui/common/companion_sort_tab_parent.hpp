#pragma once
#include "base/action.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/dropdown.hpp"
#include "growth/companion_user_data.hpp"

// Filters and sorts a list of all companions. Those who have joined the player always come first.
class CompanionSortTabParent : public Component {
 public:
  enum class CompanionGeneralSort { Level, Power, Element, Class };
  using Companions = std::vector<CompanionUserData>;

  void Initialize(Action<const Companions&> _onChange);  // everybody by level; tells at once, and whenever the player chooses

 private:
  void OnElement(int32_t _element);
  void OnClass(int32_t _class);
  void OnGeneral(int32_t _order);
  void RefreshSortList();

  Action<const Companions&> m_onChange;

  FIELDS(CompanionSortTabParent, Component, (Ref<Dropdown>, m_elementSortDropdown) (Ref<Dropdown>, m_classSortDropdown)
    (Ref<Dropdown>, m_generalSortDropdown) (Ref<AtlasImage>, m_elementIcon) (Ref<AtlasImage>, m_classIcon));
};
