#pragma once
#include "engine/ui/scroll_content.hpp"
#include "ui/dungeons/dungeon_popup.hpp"
#include "ui/framework/default_button.hpp"

// A goal of the growth dungeon: so many kills in one run.
class GrowDungeonSelectEntity : public Component {
 public:
  void Initialize(int32_t _id);
  void OnClick_Reward();

 private:
  int32_t m_id = 0;
  bool m_isRewardLock = false;  // the reward is on its way

  FIELDS(GrowDungeonSelectEntity, Component, (Ref<LocalizeString>, m_nameString) (Ref<ItemRewardSlot>, m_rewardSlot) (Ref<Node>, m_getRewardObj)
    (Ref<DefaultButton>, m_rewardButton) (Ref<LocalizeString>, m_rewardText));
  METHODS((OnClick_Reward));
};

// The way into the growth dungeon: the best run, its goals, and what a kill brings.
class GrowDungeonPopup : public DungeonPopup {
 public:
  Dungeon& GetDungeon() const override;
  void Initialize() override;

 private:
  void OnEnter() override;
  void OnGoal(int32_t _index, GrowDungeonSelectEntity& _entity) { _entity.Initialize(m_goals.at(static_cast<size_t>(_index))); }
  void OnClick_GrowDungeonStart() { Enter(); }

  std::vector<int32_t> m_goals;

  FIELDS(GrowDungeonPopup, DungeonPopup, (Ref<ScrollContentOf<GrowDungeonSelectEntity>>, m_growDungeonScrollContent) (Ref<LocalizeString>, m_scoreString));
  METHODS((OnClick_GrowDungeonStart));
};
