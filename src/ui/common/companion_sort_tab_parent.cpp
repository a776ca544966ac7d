#include "ui/common/companion_sort_tab_parent.hpp"

#include "balance/index/wealth.hpp"
#include "core/helper_sound.hpp"

REGISTER(Component, CompanionSortTabParent);

using namespace TableManager;

void CompanionSortTabParent::Initialize(Action<const Companions&> _onChange) {
  std::vector<std::string> elements, classes;
  for (int32_t i = 0; i <= 4; i++) {  // the first one stands for all
    elements.push_back(Wealth::GetElementBasic(ElementType(i))->Name);
    classes.push_back(Wealth::GetUnitClassBasic(UnitClassType(i))->Name);
  }
  m_elementSortDropdown->SetOptions(elements);
  m_classSortDropdown->SetOptions(classes);
  m_generalSortDropdown->SetOptions(
      {"ui_companion_w_sort_level", "ui_companion_w_sort_power", "ui_companion_w_sort_element", "ui_companion_w_sort_class"});
  for (const Ref<Dropdown>& dropdown : {m_elementSortDropdown, m_classSortDropdown, m_generalSortDropdown}) dropdown->SetWithoutNotify(0);
  m_elementIcon->SetActive(false);
  m_classIcon->SetActive(false);
  ListenAlways(m_elementSortDropdown->ChangeEvent, &CompanionSortTabParent::OnElement);
  ListenAlways(m_classSortDropdown->ChangeEvent, &CompanionSortTabParent::OnClass);
  ListenAlways(m_generalSortDropdown->ChangeEvent, &CompanionSortTabParent::OnGeneral);
  m_onChange = std::move(_onChange);
  RefreshSortList();
}

void CompanionSortTabParent::OnElement(int32_t _element) {
  m_elementIcon->SetActive(_element != 0);
  if (_element != 0) m_elementIcon->SetAtlas(AtlasType::UIICON, Wealth::GetElementBasic(ElementType(_element))->ListIcon);
  OnGeneral(0);
}
void CompanionSortTabParent::OnClass(int32_t _class) {
  m_classIcon->SetActive(_class != 0);
  if (_class != 0) m_classIcon->SetAtlas(AtlasType::UIICON, Wealth::GetUnitClassBasic(UnitClassType(_class))->ListIcon);
  OnGeneral(0);
}
void CompanionSortTabParent::OnGeneral(int32_t) {
  Helper_Sound::Play_ButtonTapSFX();
  RefreshSortList();
}

void CompanionSortTabParent::RefreshSortList() {
  const auto element = ElementType(m_elementSortDropdown->GetValue());
  const auto unitClass = UnitClassType(m_classSortDropdown->GetValue());
  const auto order = CompanionGeneralSort(m_generalSortDropdown->GetValue());
  struct Entry {
    CompanionUserData data;
    BigInteger power;
    std::array<int32_t, 5> keys;
  };
  std::vector<Entry> entries;
  for (const TableData_Playercharacter& row : Actor::GetCompanionCharacterList()) {
    if (element != ElementType::None && row.Element != element) continue;
    if (unitClass != UnitClassType::None && row.Class != unitClass) continue;
    const CompanionUserData data(row.ID);
    const int32_t joined = data.Use() ? 0 : 1, level = -data.Level(), ofElement = int32_t(row.Element), ofClass = int32_t(row.Class);
    Entry entry{.data = data, .power = {}, .keys = {joined, level, -data.Awaken(), ofElement, ofClass}};
    if (order == CompanionGeneralSort::Power) entry = {data, -data.GetTotalPower(), {joined, 0, 0, ofElement, ofClass}};
    if (order == CompanionGeneralSort::Element) entry.keys = {joined, ofElement, level, ofClass};
    if (order == CompanionGeneralSort::Class) entry.keys = {joined, ofClass, level, ofElement};
    entries.push_back(std::move(entry));
  }
  std::ranges::stable_sort(entries, {}, [](const Entry& _entry) { return std::tie(_entry.keys[0], _entry.power, _entry.keys); });
  Companions companions;
  for (const Entry& entry : entries) companions.push_back(entry.data);
  m_onChange(companions);
}
