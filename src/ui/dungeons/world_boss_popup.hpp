#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/framework/gui_base.hpp"

class WorldBossPopup;

// A level of the world boss.
class WorldBossDifficultButtonEntity : public Component {
 public:
  void Initialize(int32_t _id, WorldBossPopup& _popup);
  void OnClick();
  bool IsLocked() const { return m_isLock; }

 private:
  int32_t m_BossID = 0;
  bool m_isLock = false;
  Ref<WorldBossPopup> m_popup;

  FIELDS(WorldBossDifficultButtonEntity, Component, (Ref<Node>, m_deSelectObj) (Ref<LocalizeString>, m_deSelectString) (Ref<Node>, m_selectObj)
    (Ref<LocalizeString>, m_selectString) (Ref<Node>, m_overObj) (Ref<LocalizeString>, m_overString) (Ref<Node>, m_lockObj));
  METHODS((OnClick));
};

// The way to the boss of the week: its levels, and what the player's best score is worth.
class WorldBossPopup : public GuiBase {
 public:
  void Initialize();  // asks the server first
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }
  void OnClickWorldBossEntity(int32_t _id);
  int32_t SelectedBoss() const { return m_selectBossID; }

 private:
  void OnEnter() override;
  void OnLateFrame() override;
  void Fill();
  void SetPopup();
  void ShowTier();
  void OnItem(int32_t _index, WorldBossDifficultButtonEntity& _entity);
  void OnClick_RewardList();
  void OnClick_Tip();
  void OnStartBoss();

  int32_t m_selectBossID = 1;
  bool m_isFilled = false;
  bool m_hasTurned = false;  // an open level came into the list

  FIELDS(WorldBossPopup, GuiBase, (Ref<ScrollContentOf<WorldBossDifficultButtonEntity>>, m_scrollContent) (Ref<LocalizeString>, m_limitTime)
    (Ref<LocalizeString>, m_score) (Ref<LocalizeString>, m_scoreInfo) (Ref<LocalizeString>, m_ranking) (Ref<LocalizeString>, m_bossName)
    (Ref<LocalizeString>, m_bossPower) (Ref<LocalizeString>, m_tierName) (Ref<AtlasImage>, m_tierIcon) (Ref<Node>, m_emptyTier)
    (Ref<LocalizeString>, m_nextLevelDesc));
  METHODS((OnClick_RewardList) (OnClick_Tip) (OnStartBoss));
};
