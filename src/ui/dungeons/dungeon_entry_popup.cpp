#include "ui/dungeons/dungeon_entry_popup.hpp"

#include "core/helper_sound.hpp"
#include "ui/common/reward_preview.hpp"
#include "ui/main/menu_entry.hpp"

void DungeonFloorEntity::Initialize(int32_t _floor, DungeonEntryPopup& _popup) {
  const FloorDungeon& dungeon = _popup.GetDungeon();
  const auto floor = dungeon.FindFloor(_floor);
  if (!floor) return;
  m_stage = _floor;
  m_popup = &_popup;
  m_isLock = _floor > dungeon.NextFloor();
  m_nameString->SetLocaleKey("ui_stage_s_step_number", {std::to_string(_floor)});
  m_powerString->SetCustomText(floor->power);
  m_selectObj->SetActive(!m_isLock && _floor == _popup.SelectedFloor());
  m_nowBackgroundObj->SetActive(_floor == dungeon.NextFloor());
  m_lockObj->SetActive(m_isLock);
}
void DungeonFloorEntity::OnClick() {
  if (m_isLock || !m_popup) return;
  Helper_Sound::Play_BtnSFX();
  if (m_popup->GetDungeon().Type() == ContentsType::EquipmentDungeon) Helper_Sound::Play_ButtonTapSFX();  // gear clinks
  m_popup->SelectFloor(m_stage);
}

// The next floor to clear; the last one when there is none left.
void DungeonEntryPopup::Initialize() {
  m_floors = GetDungeon().Floors();
  auto place = std::ranges::find(m_floors, GetDungeon().NextFloor());
  if (place == m_floors.end()) place = std::prev(m_floors.end());
  m_autoCheck->SetActive(GetDungeon().isAutoRepeat);
  ShowTickets();
  FloorList().TryListUpdate(static_cast<int32_t>(m_floors.size()));
  SelectFloor(*place);
  FloorList().SelectedItemIndex(static_cast<int32_t>(place - m_floors.begin()));
}

void DungeonEntryPopup::SelectFloor(int32_t _floor) {
  m_selected = _floor;
  ShowSweep(m_selected <= GetDungeon().ClearNumber());
  FloorList().TryListUpdate();
  SetRewardList();
}

void DungeonEntryPopup::ShowFloor(int32_t _index, DungeonFloorEntity& _entity) { _entity.Initialize(FloorAt(_index), *this); }

void DungeonEntryPopup::SetRewardList() {
  const auto floor = GetDungeon().FindFloor(m_selected);
  m_rewardSlot->Clear(*m_rewardGrid);
  if (!floor) return;
  if (m_selected == GetDungeon().NextFloor()) RewardPreview::Add(*m_rewardGrid, *m_rewardSlot, floor->firstClearReward, {.isFirst = true});
  ShowMoreRewards();
  RewardPreview::Add(*m_rewardGrid, *m_rewardSlot, floor->clearReward);
}

void DungeonEntryPopup::OnToggle_AutoButton() {
  Helper_Sound::Play_CheckSFX();
  bool& isAuto = GetDungeon().isAutoRepeat;
  isAuto = !isAuto;
  m_autoCheck->SetActive(isAuto);
}

// A dungeon's popup, its floors and its entry in the menu, with the names that their layouts use.
#define DUNGEON_ENTRY(mode, Popup, Entity, m_list, OnClick_Start)                              \
  class Entity : public DungeonFloorEntity {                                                   \
    FIELDS(Entity, DungeonFloorEntity);                                                        \
  };                                                                                           \
  REGISTER_ITEM(Entity);                                                                       \
  class Popup : public DungeonEntryPopup {                                                     \
   public:                                                                                     \
    FloorDungeon& GetDungeon() const override { return FloorDungeon::Of(ContentsType::mode); } \
                                                                                               \
   private:                                                                                    \
    ScrollContent& FloorList() override { return *m_list; }                                    \
    void OnEnter() override {                                                                  \
      DungeonEntryPopup::OnEnter();                                                            \
      Listen(m_list->eventItemUpdate, &Popup::OnFloor);                                        \
    }                                                                                          \
    void OnFloor(int32_t _index, Entity& _entity) { ShowFloor(_index, _entity); }              \
    void OnClick_Start() { Enter(); }                                                          \
    FIELDS(Popup, DungeonEntryPopup, (Ref<ScrollContentOf<Entity>>, m_list));                  \
    METHODS((OnClick_Start));                                                                  \
  };                                                                                           \
  REGISTER(Component, Popup);                                                                  \
  MENU_ENTRY(MainMenu_##mode, Popup)

namespace {
DUNGEON_ENTRY(EquipmentDungeon, EquipmentDungeonPopup, EquipmentDungeonSelectEntity, m_equipmentDungeonSelectScrollContent,
              OnClick_EquipmentDungeonStart);
DUNGEON_ENTRY(JewelDungeon, JewelDungeonPopup, JewelDungeonEntity, m_jewelDungeonScrollContent, OnClick_JewelDungeonStart);
DUNGEON_ENTRY(OverleapDungeon, OverleapDungeonPopup, OverleapDungeonEntity, m_overleapDungeonScrollContent, OnClick_OverleapDungeonStart);
DUNGEON_ENTRY(RelicDungeon, RelicDungeonPopup, RelicDungeonEntity, m_relicDungeonScrollContent, OnClick_RelicDungeonStart);
}
