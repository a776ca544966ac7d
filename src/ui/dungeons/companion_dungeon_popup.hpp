#pragma once
#include "ui/common/companion_sort_tab_parent.hpp"
#include "ui/common/player_profile_slot.hpp"
#include "ui/dungeons/dungeon_entry_popup.hpp"

// A companion to take along.
class CompanionEntity : public Component {
 public:
  void Initialize(int32_t _id, bool _isSelected);
  void OnClick();

 private:
  int32_t m_id = 0;

  FIELDS(CompanionEntity, Component, (Ref<PlayerProfileSlot>, m_profileSlot) (Ref<LocalizeString>, m_nameString) (Ref<AtlasImage>, m_elementIcon)
    (Ref<AtlasImage>, m_classIcon) (Ref<Node>, m_selectObj));
  METHODS((OnClick));
};

class CompanionDungeonEntity : public DungeonFloorEntity {
  FIELDS(CompanionDungeonEntity, DungeonFloorEntity);
};

// The way into the companions' dungeon: also who goes along, and thus whose pieces are found.
class CompanionDungeonPopup : public DungeonEntryPopup {
 public:
  FloorDungeon& GetDungeon() const override;
  void Initialize() override;
  void OnCompanionEntity(int32_t _id);

 private:
  void OnEnter() override;
  ScrollContent& FloorList() override { return *m_companionDungeonScrollContent; }
  void OnFloor(int32_t _index, CompanionDungeonEntity& _entity) { ShowFloor(_index, _entity); }
  void OnCompanion(int32_t _index, CompanionEntity& _entity);
  void ShowMoreRewards() override;
  void OnClick_CompanionDungeonStart() { Enter(); }

  CompanionSortTabParent::Companions m_companionList;

  FIELDS(CompanionDungeonPopup, DungeonEntryPopup, (Ref<ScrollContentOf<CompanionEntity>>, m_companionScrollContent)
    (Ref<ScrollContentOf<CompanionDungeonEntity>>, m_companionDungeonScrollContent) (Ref<CompanionSortTabParent>, m_sortTabParent));
  METHODS((OnClick_CompanionDungeonStart));
};
