#include "ui/common/companion_profile_entity.hpp"

REGISTER(Component, CompanionProfileEntity);

void CompanionProfileEntity::Initialize(const SCompanionMini& _data) {
  const auto row = TableManager::Actor::FindPlayerCharacterWithID(_data.tableid);
  if (!row) return Release();
  m_profileParent->SetActive(true);
  ShowCharacter(*row, _data.lv, _data.awaken);
  ShowPicture(row->IllustSkeletonName)->Freeze();
}

void CompanionProfileEntity::Release() {
  m_profileParent->SetActive(false);
  m_background->SetAtlas(AtlasType::UICONTENTS, "ui_companion_slot_empty1");
  ShowPicture("");
}
