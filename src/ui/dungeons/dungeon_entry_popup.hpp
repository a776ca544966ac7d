#pragma once
#include "engine/ui/extension_button.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/template.hpp"
#include "modes/floor_dungeon.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// The way into a dungeon of floors: which floor, what it gives, to fight or to sweep it. Each dungeon adds only its names.
class DungeonEntryPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }
  void Initialize();
  void SelectFloor(int32_t _floor);
  virtual FloorDungeon& Dungeon() const = 0;
  int32_t SelectedFloor() const { return m_selected; }

 protected:
  virtual ScrollContent& FloorList() = 0;
  void OnEnter() override;
  void ShowFloor(int32_t _index, class DungeonFloorEntity& _entity);
  void Enter();

 private:
  void ShowTickets();
  void OnTicket(AdmissionTicketType _type);
  void ShowRewards();
  void OnToggle_AutoButton();
  void OnClick_Sweep();

  std::vector<int32_t> m_floors;
  int32_t m_selected = 1;

  FIELDS(DungeonEntryPopup, GuiBase, (Ref<Node>, m_rewardGrid) (Ref<Template>, m_rewardSlot) (Ref<Node>, m_autoCheck)
    (Ref<ExtensionButton>, m_startButton) (Ref<AtlasImage>, m_startButtonIcon) (Ref<LocalizeString>, m_startButtonString)
    (Ref<ExtensionButton>, m_sweepButton) (Ref<LocalizeString>, m_sweepText));
  METHODS((OnToggle_AutoButton) (OnClick_Sweep));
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
