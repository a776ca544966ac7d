#pragma once
#include "engine/ui/scroll_content.hpp"
#include "modes/floor_dungeon.hpp"
#include "ui/dungeons/dungeon_popup.hpp"

// The way into a dungeon of floors: which floor, and what it gives. Each dungeon adds only its names.
class DungeonEntryPopup : public DungeonPopup {
 public:
  void Initialize() override;
  FloorDungeon& GetDungeon() const override = 0;
  void SelectFloor(int32_t _floor);
  int32_t SelectedFloor() const { return m_selected; }

 protected:
  virtual ScrollContent& FloorList() = 0;
  void ShowFloor(int32_t _index, class DungeonFloorEntity& _entity);
  int32_t FloorAt(int32_t _index) const { return m_floors.at(static_cast<size_t>(_index)); }
  void SetRewardList();
  virtual void ShowMoreRewards() {}  // between those of the first victory and those of every one

 private:
  int32_t FloorToPlay() const override { return m_selected; }
  void OnToggle_AutoButton();

  std::vector<int32_t> m_floors;
  int32_t m_selected = 1;

  FIELDS(DungeonEntryPopup, DungeonPopup, (Ref<Node>, m_autoCheck));
  METHODS((OnToggle_AutoButton));
};

// A floor in that list; closed ones cannot be chosen.
class DungeonFloorEntity : public Component {
 public:
  void Initialize(int32_t _floor, DungeonEntryPopup& _popup);
  void OnClick();

 private:
  int32_t m_stage = 0;
  bool m_isLock = false;
  Ref<DungeonEntryPopup> m_popup;

  FIELDS(DungeonFloorEntity, Component, (Ref<LocalizeString>, m_nameString) (Ref<LocalizeString>, m_powerString) (Ref<Node>, m_selectObj)
    (Ref<Node>, m_nowBackgroundObj) (Ref<Node>, m_lockObj));
  METHODS((OnClick));
};
