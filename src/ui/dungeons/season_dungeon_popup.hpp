#pragma once
#include "ui/dungeons/dungeon_entry_popup.hpp"

class SeasonDungeonPopup;

// A floor of the season.
class SeasonDungeonSelectEntity : public Component {
 public:
  void Initialize(int32_t _floor, SeasonDungeonPopup& _popup);
  void OnClick();

 private:
  int32_t m_stage = 0;
  bool m_isLock = false;
  Ref<SeasonDungeonPopup> m_popup;

  FIELDS(SeasonDungeonSelectEntity, Component, (Ref<LocalizeString>, m_nameString) (Ref<Node>, m_nowBackgroundObj) (Ref<Node>, m_selectObj)
    (Ref<Node>, m_clearObj) (Ref<Node>, m_lockObj));
  METHODS((OnClick));
};

// A buff on offer, with the price of its next level; -1 for an empty place.
class BuffSelectSlot : public Component {
 public:
  void Initialize(int32_t _id);
  bool IsOffered() const { return m_buffID >= 0; }
  void OnBuyBuff();

 private:
  int32_t m_buffID = -1, m_levelUpCost = 0;

  FIELDS(BuffSelectSlot, Component, (Ref<AtlasImage>, m_classIcon) (Ref<AtlasImage>, m_buffIcon) (Ref<LocalizeString>, m_lvString)
    (Ref<LocalizeString>, m_nameString) (Ref<LocalizeString>, m_descString) (Ref<LocalizeString>, m_costString) (Ref<ExtensionButton>, m_buyButton) (Ref<Node>, m_offerObj) (Ref<Node>, m_overObj));
  METHODS((OnBuyBuff));
};

// The way into the season: its floors, and the buffs that are on offer. It asks the server first, and again whenever what it
// shows is out of date; between two seasons it closes.
class SeasonDungeonPopup : public DungeonEntryPopup {
 public:
  FloorDungeon& GetDungeon() const override;
  void Initialize() override;
  void OnBought(bool _isSuccess);  // or drawn anew

 private:
  void OnEnter() override;
  void OnLateFrame() override;
  void Fill(bool _isOpen);
  void OnCurrency(CurrencyType _type);
  ScrollContent& FloorList() override { return *m_seasonDungeonSelectScrollContent; }
  void OnFloor(int32_t _index, SeasonDungeonSelectEntity& _entity) { _entity.Initialize(FloorAt(_index), *this); }
  void OnClick_SeasonDungeonStart() { Enter(); }
  void OnClick_SeasonDungeonBuffRefresh();
  void OnClick_SeasonDungeonBuffListPopup();

  bool m_isFilled = false;

  FIELDS(SeasonDungeonPopup, DungeonEntryPopup, (Ref<ScrollContentOf<SeasonDungeonSelectEntity>>, m_seasonDungeonSelectScrollContent)
    (List<Ref<BuffSelectSlot>>, m_buffSlotList) (Ref<ExtensionButton>, m_rerollButton) (Ref<AtlasImage>, m_rerollCurrencyIcon) (Ref<LocalizeString>, m_rerollCostString));
  METHODS((OnClick_SeasonDungeonStart) (OnClick_SeasonDungeonBuffRefresh) (OnClick_SeasonDungeonBuffListPopup));
};
