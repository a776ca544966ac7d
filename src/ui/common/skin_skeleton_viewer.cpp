#include "ui/common/skin_skeleton_viewer.hpp"

#include "core/extension_localize.hpp"
#include "engine/skeleton/player_skeleton.hpp"
#include "growth/character_skin_data_manager.hpp"

REGISTER(Component, UISkinMotionButton);
REGISTER_ITEM(SkinStatusText);
REGISTER(Component, UISkinStatusView);
REGISTER(Component, SkinSkeletonViewer);

void SkinStatusText::Initialize(StatusType _type, double _value) {
  m_nameText->SetLocaleKey(ToText(_type));
  m_valueText->SetCustomText(ExtensionLocalize::ConvertMeasureValue(_value, _type));
}

void UISkinStatusView::Initialize(int32_t _skinID) {
  m_statusList = TableManager::Skin::GetSkinHoldStatusList(_skinID);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(m_statusList.size()));
}
void UISkinStatusView::OnItem(int32_t _index, SkinStatusText& _item) {
  const auto& [type, value] = m_statusList.at(static_cast<size_t>(_index));
  _item.Initialize(type, value);
}

void SkinSkeletonViewer::OnEnabled() {
  Listen(UISkinMotionButton::OnPlayEvent, &SkinSkeletonViewer::OnPlay);
  Listen(m_character->GetSkeleton().animation.CompleteEvent, &SkinSkeletonViewer::PlayMotion);
}

void SkinSkeletonViewer::Initialize(const TableData_Skinbasic& _table) {
  m_statusView->Initialize(_table.ID);
  m_nameText->SetLocaleKey(_table.Name);
  const auto wornOr = [&](SkinType _type) {
    return _table.Type == _type ? _table.ID : CharacterSkinDataManager::Instance().GetEquipSkinID(_type);
  };
  Utils::SetPlayerSkeleton(m_character->GetSkeleton(), wornOr(SkinType::Cloth), wornOr(SkinType::Weapon));
  OnClick_Style(m_currentType);
}

void SkinSkeletonViewer::OnClick_Style(StyleType _type) {
  m_currentType = _type;
  const bool isMelee = _type == StyleType::OneHandMeele;
  m_activeOneHandMelee->SetActive(isMelee);
  m_motionOneHandMelee->SetActive(isMelee);
  m_activeMagician->SetActive(!isMelee);
  m_motionMagician->SetActive(!isMelee);
  const auto& buttons = isMelee ? m_motionButtons_OneHandMelee : m_motionButtons_Magician;
  if (!buttons.empty()) OnPlay(*buttons[0]);
}

void SkinSkeletonViewer::OnPlay(UISkinMotionButton& _button) {
  for (const auto* buttons : {&m_motionButtons_OneHandMelee, &m_motionButtons_Magician})
    for (const Ref<UISkinMotionButton>& button : *buttons) button->SetPlaying(button.Get() == &_button);
  m_motions = _button.Animations();
  m_playIndex = 0;
  PlayMotion();
}

void SkinSkeletonViewer::PlayMotion() {
  if (!m_motions.empty()) m_character->SetAnimation(m_motions[m_playIndex++ % m_motions.size()], false);
}
