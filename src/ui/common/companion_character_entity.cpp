#include "ui/common/companion_character_entity.hpp"

#include "engine/ui/scroll_content.hpp"

REGISTER_ITEM(CompanionCharacterEntity);

void CompanionCharacterEntity::Initialize(int32_t _id, bool _useReddot, Action<int32_t> _onClick) {
  m_id = _id;
  m_onClick = std::move(_onClick);
  const CompanionUserData companion(_id);
  const TableData_Playercharacter& row = *companion.CharacterTable();
  const bool hasJoined = companion.Use();
  ShowCharacter(row, companion.Level(), companion.Awaken());
  if (!hasJoined) ShowBackground(ElementType::None);
  const Opt<CompanionIllustOffset> picture = ShowPicture(row.IllustSkeletonName);
  picture->SetActive(hasJoined);
  picture->Freeze();

  for (const Ref<Node>& node : {m_iconParent, m_levelParent}) node->SetActive(hasJoined);
  m_slider->SetActive(hasJoined);
  const int32_t needed = companion.AwakenTable()->CompanionAwakenNeedGoods;
  m_slider->SetValue(needed > 0 ? static_cast<float>(companion.Amount()) / static_cast<float>(needed) : 1);
  m_sliderText->SetCustomText(std::to_string(companion.Amount()) + "/" + std::to_string(needed));
  m_reddot->GetNode().SetActive(_useReddot);
  m_reddot->Set(companion);
}
