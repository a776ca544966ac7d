#include "ui/summons/gacha_information_popup.hpp"

#include "balance/index/gacha.hpp"
#include "base/numbers.hpp"
#include "engine/ui/layouts.hpp"
#include "meta/gacha_data_manager.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, GachaInfoTabEntity);
REGISTER(Component, GachaItemEntity);
REGISTER(Component, GachaEquipEntity);
REGISTER(Component, GachaLevelInfoEntity);
REGISTER(Component, GachaInformationPopup);

namespace {
void Empty(const Node& _parent) {
  for (const Ref<Node>& old : _parent.Children()) old->Destroy();
}
const char* LevelKey(GachaType _type) { return _type == GachaType::Weapon ? "ui_gacha_w_weapongachalevel" : "ui_gacha_w_armorgachalevel"; }
}

void GachaInfoTabEntity::Initialize(const std::string& _name, bool _isSelected, Action<> _onClick) {
  m_onClick = std::move(_onClick);
  m_selected->SetActive(_isSelected);
  m_unselected->SetActive(!_isSelected);
  for (const Ref<LocalizeString>& text : {m_selectedName, m_unselectedName}) text->SetLocaleKey(_name);
}

void GachaItemEntity::Initialize(const WealthValue& _thing, const std::string& _share) {
  m_slot->InitializeWealthValue(_thing);
  m_slot->SetActiveAmount(false);
  m_rate->SetCustomText(_share);
}

// While kinds of armour are picked, the share that they leave to it.
static std::string ShareOf(const TableData_Armorgachalist& _row) {
  const List<EquipmentType> picked = GachaPopup::PickedArmor();
  if (picked.empty()) return _row.UiRatio;
  double all = 0;
  for (const EnumInfo::Member& type : MembersOf(EquipmentType()).members)
    for (const auto& other : TableManager::Gacha::FindArmorGachaListWithTypeKeyList(EquipmentType(type.value), _row.MainGrade))
      all += TableManager::Gacha::GetArmorGachaWeight(other, picked);
  return ShortText(TableManager::Gacha::GetArmorGachaWeight(_row, picked) / all * 100, 2) + "%";
}
template <class Row>
static std::string ShareOf(const Row& _row) {
  return _row.UiRatio;
}

void GachaEquipEntity::Initialize(GachaType _type, EquipmentType _equipment, GeneralGradeType _grade, int32_t _level) {
  using namespace TableManager::Gacha;
  ExtensionAtlas::SetGradeIcon(*m_gradeIcon, _grade, true, true);
  m_rate->SetCustomText(GeneralText(FindGachaRateWithTypeRate(_type, _grade, _level)) + "%");
  int32_t count = 0;
  const auto add = [&](const auto& _rows, WealthType _kind) {
    for (const auto& row : _rows) {
      Layouts::Get().Make("GachaItemEntity", *m_itemParent).template Get<GachaItemEntity>()->Initialize({_kind, row.ID, 1}, ShareOf(row));
      count++;
    }
  };
  if (_type == GachaType::Weapon) add(FindWeaponGachaListWithTypeKeyList(_grade), WealthType::Equip);
  if (_type == GachaType::Armor) add(FindArmorGachaListWithTypeKeyList(_equipment, _grade), WealthType::Equip);
  if (_type == GachaType::Skill) add(FindSkillGachaListWithTypeKeyList(_grade), WealthType::Skill);
  const Ref<Element> row = GetNode().Get<Element>();
  row->SetHeight(row->GetSize().y + static_cast<float>((count + 3) / 4) * 100);
}

void GachaLevelInfoEntity::Initialize(const TableData_Gachalevel& _row, bool _isTaken) {
  m_title->SetLocaleKey("ui_gacha_w_lv", {std::to_string(_row.Level)});
  m_desc->SetLocaleKey("ui_gacha_w_rewardgachacount", {std::to_string(_row.Level - 1), std::to_string(_row.NeedValue)});
  if (!_row.Reward.empty()) m_rewardSlot->InitializeWealthValue(_row.Reward[0]);
  m_lockObj->SetActive(_isTaken);
}

void GachaInformationPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  const auto type = static_cast<GachaType>(_subIndex.empty() ? 0 : _subIndex[0]);
  Initialize(TableManager::Gacha::FindGachaBasicWithType(type) ? type : GachaType::Weapon);
}

void GachaInformationPopup::Initialize(GachaType _type) {
  const SGacha* gacha = GachaDataManager::Instance().FindGachaLevelWithType(_type);
  m_type = _type;
  m_rateLevel = gacha ? gacha->lv : 0;
  m_showsLevels = false;
  m_equipmentType = EquipmentType::Hat;
  Refresh();
}

void GachaInformationPopup::Refresh() {
  const bool hasLevels = m_type != GachaType::Skill, isArmor = m_type == GachaType::Armor;
  m_tabBar->SetActive(hasLevels);
  m_levelStepper->SetActive(hasLevels && !m_showsLevels);
  m_armorTab->SetActive(isArmor && !m_showsLevels);
  m_rateArea->SetActive(!m_showsLevels);
  m_levelArea->SetActive(m_showsLevels);
  Place rates = m_rateArea->GetPlace();  // below the tabs that this kind has
  const float top = !hasLevels ? 54 : isArmor ? 200 : 145;
  rates.y.length += rates.y.before - top;
  rates.y.before = top;
  m_rateArea->SetPlace(rates);
  const std::string names[] = {"ui_gacha_w_gachainfo",
                               m_type == GachaType::Weapon ? "ui_gacha_w_weapongachainfo" : "ui_gacha_w_armorgachainfo"};
  for (size_t i = 0; i < m_tabs.size(); i++)
    m_tabs[i]->Initialize(names[i != 0], m_showsLevels == (i != 0), {this, [this, i] {
                                                                       m_showsLevels = i != 0;
                                                                       Refresh();
                                                                     }});
  if (m_showsLevels) ShowLevels();
  else ShowChances();
}

void GachaInformationPopup::ShowChances() {
  m_levelText->SetLocaleKey(LevelKey(m_type), {std::to_string(m_rateLevel)});
  if (m_type == GachaType::Armor) m_armorMenu->InitializeTab(m_equipmentType);
  Empty(*m_rateParent);
  for (const GeneralGradeType grade : TableManager::Gacha::GetGachaRateKeyList(m_type))
    Layouts::Get().Make("GachaEquipEntity", *m_rateParent).Get<GachaEquipEntity>()->Initialize(m_type, m_equipmentType, grade, m_rateLevel);
}

void GachaInformationPopup::ShowLevels() {
  const SGacha* gacha = GachaDataManager::Instance().FindGachaLevelWithType(m_type);
  Empty(*m_levelParent);
  for (const TableData_Gachalevel& row : TableManager::Gacha::FindGachaLevelWithTypeList(m_type))
    Layouts::Get()
        .Make("GachaLevelInfoEntity", *m_levelParent)
        .Get<GachaLevelInfoEntity>()
        ->Initialize(row, gacha && gacha->step >= row.Level);
}

void GachaInformationPopup::OnClick_ArmorTab(EquipmentType _type) {
  m_equipmentType = _type;
  ShowChances();
}

void GachaInformationPopup::ChangeLevel(int32_t _by) {
  const auto highest = TableManager::Gacha::FindGachaRateMaxGradeLevel(m_type);
  const int32_t count = highest ? static_cast<int32_t>(highest->Ratio.size()) : 1;
  m_rateLevel = std::clamp(m_rateLevel + _by, 0, std::max(count - 1, 0));
  ShowChances();
}
