#include "ui/dungeons/companion_dungeon_popup.hpp"

#include "balance/index/dungeons.hpp"
#include "balance/index/wealth.hpp"
#include "core/helper_sound.hpp"
#include "core/progress.hpp"
#include "modes/companion_dungeon_manager.hpp"
#include "ui/common/reward_preview.hpp"
#include "ui/framework/extension_atlas.hpp"
#include "ui/framework/gui_manager.hpp"

REGISTER_ITEM(CompanionEntity);
REGISTER_ITEM(CompanionDungeonEntity);
REGISTER(Component, CompanionDungeonPopup);

void CompanionEntity::Initialize(int32_t _id, bool _isSelected) {
  const auto row = TableManager::Actor::FindPlayerCharacterWithID(_id);
  if (!row) return;
  m_id = _id;
  m_profileSlot->InitializeCompanion(_id);
  m_nameString->SetLocaleKey(row->Name);
  ExtensionAtlas::SetNatureIcons(*m_elementIcon, *m_classIcon, *row);
  m_selectObj->SetActive(_isSelected);
}
void CompanionEntity::OnClick() { GuiManager::Instance().Find<CompanionDungeonPopup>()->OnCompanionEntity(m_id); }

FloorDungeon& CompanionDungeonPopup::GetDungeon() const { return CompanionDungeonManager::Instance(); }

void CompanionDungeonPopup::OnEnter() {
  DungeonEntryPopup::OnEnter();
  Listen(m_companionScrollContent->eventItemUpdate, &CompanionDungeonPopup::OnCompanion);
  Listen(m_companionDungeonScrollContent->eventItemUpdate, &CompanionDungeonPopup::OnFloor);
  Progress::Get().Count(ConditionType::CompanionDungeonUIEntry, 1);
}

void CompanionDungeonPopup::Initialize() {
  DungeonEntryPopup::Initialize();
  m_sortTabParent->Initialize({this, [this](const CompanionSortTabParent::Companions& _companions) {
                                 m_companionList = _companions;
                                 m_companionScrollContent->TryListUpdate(static_cast<int32_t>(m_companionList.size()));
                               }});
}

void CompanionDungeonPopup::OnCompanion(int32_t _index, CompanionEntity& _entity) {
  const int32_t id = m_companionList.at(static_cast<size_t>(_index)).ID();
  _entity.Initialize(id, id == CompanionDungeonManager::Instance().CompanionId());
}

void CompanionDungeonPopup::OnCompanionEntity(int32_t _id) {
  Helper_Sound::Play_BtnSFX();
  CompanionDungeonManager::Instance().SetCompanionId(_id);
  m_companionScrollContent->TryListUpdate();
  SetRewardList();
}

void CompanionDungeonPopup::ShowMoreRewards() {
  const auto pieces =
      TableManager::CompanionDungeonReward::FindCompanionDungeonRewardWithID(CompanionDungeonManager::Instance().CompanionId());
  const auto floor = TableManager::CompanionDungeon::FindCompanionDungeonWithID(SelectedFloor());
  if (pieces && floor) RewardPreview::Add(*m_rewardGrid, *m_rewardSlot, pieces->RewardID, {.ratio = floor->CompanionRewardRatio});
}
