#include "ui/common/player_profile_slot.hpp"

#include "balance/index/social.hpp"
#include "ui/framework/extension_atlas.hpp"

REGISTER(Component, PlayerProfileSlot);

void PlayerProfileSlot::Initialize(const PlayerProfileData& _data) {
  if (const auto row = TableManager::ProfileOption::GetProfileWithID(_data.characterid))
    m_character->SetAtlas(AtlasType::UIICON, row->SpriteName);
}

void PlayerProfileSlot::InitializeCompanion(int32_t _companionId) { ExtensionAtlas::SetPlayableIcon(*m_character, _companionId); }
