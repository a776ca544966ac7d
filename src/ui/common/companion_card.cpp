#include "ui/common/companion_card.hpp"

#include "balance/index/wealth.hpp"
#include "ui/common/illustration.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, CompanionIllustOffset);

using namespace TableManager;

void CompanionIllustOffset::SetActive(bool _hasJoined) {
  m_active->SetActive(_hasJoined);
  m_deactive->SetActive(!_hasJoined);
}
void CompanionIllustOffset::Freeze() {
  for (const Opt<SkeletonGraphic>& look : {m_active, m_deactive})
    if (look) look->GetSkeleton().animation.timeScale = 0;
}

void CompanionCard::ShowCharacter(const TableData_Playercharacter& _row, int32_t _level, int32_t _awaken) {
  m_nameText->SetLocaleKey(_row.Name);
  m_levelText->SetCustomText("Lv " + std::to_string(_level));
  m_awakenText->SetCustomText(std::to_string(_awaken));
  ExtensionAtlas::SetNatureIcons(*m_elementIcon, *m_classIcon, _row);
  m_cover->SetAtlas(AtlasType::UICONTENTS, Wealth::GetElementBasic(_row.Element)->CoverSprite);
  ShowBackground(_row.Element);
}

void CompanionCard::ShowBackground(ElementType _element) {
  m_background->SetAtlas(AtlasType::UICONTENTS, Wealth::GetElementBasic(_element)->SlotSprite);
}

Opt<CompanionIllustOffset> CompanionCard::ShowPicture(const std::string& _layout) {
  if (_layout != m_pictureName) ShowIllustration(m_picture, *m_illustParent, _layout);
  m_pictureName = _layout;
  return m_picture ? m_picture->Get<CompanionIllustOffset>().Get() : nullptr;
}
