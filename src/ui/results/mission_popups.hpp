#pragma once
#include "engine/ui/animator.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/template.hpp"
#include "engine/ui/ui_particle_controller.hpp"
#include "ui/common/currency_view_object.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/results/result_popup.hpp"

// A trial or a dungeon is won: who won it, and what it gives.
class MissionClearPopup : public ResultPopup {
 public:
  void Initialize(const MissionResult& _result);

 private:
  void OnEnter() override {
    ResultPopup::OnEnter();
    Listen(m_scrollContent->eventItemUpdate, &MissionClearPopup::OnReward);
  }
  void OnReward(int32_t _index, ItemRewardSlot& _slot);
  Routine Celebrate();

  struct Reward {
    WealthValue value;
    bool isFirst;  // comes only with the first victory
  };
  std::vector<Reward> m_rewards;
  Ref<Node> m_illust;

  FIELDS(MissionClearPopup, ResultPopup, (Ref<ScrollContentOf<ItemRewardSlot>>, m_scrollContent) (Ref<LocalizeString>, m_what) (Ref<Node>, m_illustParent) (Ref<Animator>, m_illustAnim)
    (Ref<AdmissionTicketViewObject>, m_ticket) (List<Ref<UIParticleController>>, m_particles));
};

// A floor of the season is won: how fast, and which floors are open now.
class SeasonDungeonClearPopup : public ResultPopup {
 public:
  void Initialize(const SeasonResult& _result);

 private:
  void PlayClick() override {}
  void OnClick_Re() { Choose(m_onRetry); }
  void OnClick_Toggle();

  Action<> m_onRetry;

  FIELDS(SeasonDungeonClearPopup, ResultPopup, (Ref<LocalizeString>, m_currRankString) (Ref<Node>, m_openParent) (Ref<LocalizeString>, m_rankString) (Ref<AtlasImage>, m_rankImage)
    (Ref<Node>, m_rewardGrid) (Ref<Template>, m_rewardSlot) (Ref<DefaultButton>, m_whiteButton) (Ref<Node>, m_checkToggle));
  METHODS((OnClick_Re) (OnClick_Toggle));
};

// What the fight against the boss of the week brought.
class BossResultPopup : public ResultPopup {
 public:
  void Initialize(const BossResult& _result);

 private:
  void PlayClick() override {}

  FIELDS(BossResultPopup, ResultPopup, (Ref<LocalizeString>, m_currScoreString) (Ref<LocalizeString>, m_highScoreString) (Ref<Node>, m_highScoreImage)
    (Ref<AtlasImage>, m_tierIcon) (Ref<Node>, m_emptyTier) (Ref<LocalizeString>, m_rankString) (Ref<Animator>, m_animator));
};

// … or lost.
class MissionFailPopup : public ResultPopup {
 public:
  void Initialize(const MissionResult& _result);

  FIELDS(MissionFailPopup, ResultPopup, (Ref<LocalizeString>, m_powerString));
};

// The party fell on the road. However this is closed, the walk goes on.
class NormalStageDeadPopup : public FightEndPopup {
 public:
  void Initialize(Action<> _retry);
  void OnExit() override { OnClick(); }
  void OnClick() { Leave(m_retry); }

 private:
  void OnLateFrame() override;

  Action<> m_retry;

  FIELDS(NormalStageDeadPopup, FightEndPopup, (Ref<DefaultButton>, m_blueButton) (Ref<ButtonTimer>, m_blueTimer));
  METHODS((OnClick));
};

// What a trial asks for; it leaves by itself.
class MissionObjectivePopup : public GuiBase {
 public:
  void Initialize(const std::string& _title, const std::string& _description, float _seconds);

 private:
  void OnLateFrame() override;

  float m_currTime = 0;

  FIELDS(MissionObjectivePopup, GuiBase, (Ref<LocalizeString>, m_titleString) (Ref<LocalizeString>, m_descString));
};

// Asks before a fight is given up. It waits meanwhile, and goes on when this is closed.
class RunawayPopup : public GuiBase {
 public:
  void Initialize(Action<> _retry, Action<> _leave);

 private:
  void OnLeave() override;
  void OnClick_Retry() { Choose(m_retry); }
  void OnClick_Runaway() { Choose(m_leave); }
  void Choose(Action<>& _action);

  Action<> m_retry, m_leave;

  FIELDS(RunawayPopup, GuiBase, (Ref<LocalizeString>, m_title));
  METHODS((OnClick_Retry) (OnClick_Runaway));
};
