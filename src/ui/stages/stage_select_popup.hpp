#pragma once
#include "engine/ui/extension_button.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/template.hpp"
#include "ui/common/reward_slot.hpp"
#include "ui/framework/gui_base.hpp"

// A chapter of the road; open as far as the next trial.
class StageChapterSelectEntity : public Component {
 public:
  void Initialize(int32_t _chapter, int32_t _openChapter, int32_t _selected);
  void OnClick();

 private:
  int32_t m_chapter = 0;
  bool m_isLock = false;

  FIELDS(StageChapterSelectEntity, Component, (Ref<Node>, m_disableObj) (Ref<LocalizeString>, m_disableString) (Ref<Node>, m_enableObj)
    (Ref<LocalizeString>, m_enableString) (Ref<Node>, m_lockObj) (Ref<LocalizeString>, m_lockString));
  METHODS((OnClick));
};

// A stage: whether the party walks there, and whether its trial is the next one.
class StageSelectEntity : public Component {
 public:
  void Initialize(int32_t _stage, int32_t _selected);
  void OnClick();

 private:
  int32_t m_stage = 0;
  bool m_isLock = false;

  FIELDS(StageSelectEntity, Component, (Ref<LocalizeString>, m_nameString) (Ref<LocalizeString>, m_powerString) (Ref<Node>, m_selectObj) (Ref<Node>, m_nowUserObj)
    (Ref<Node>, m_nowIconObj) (Ref<Node>, m_nowBackgroundObj) (Ref<Node>, m_lockObj));
  METHODS((OnClick));
};

class MonsterSpawnSlot : public Component {
 public:
  void SetAtlasImage(const std::string& _name) { AtlasImage->SetAtlas(AtlasType::UIICON, _name); }

  FIELDS(MonsterSpawnSlot, Component, (Ref<::AtlasImage>, AtlasImage));
};

// The road: chapters, stages, who waits there and what they bring. From here the party goes back to an easier stage, or into the
// trial that opens the next one.
class StageSelectPopup : public GuiBase {
 public:
  void Initialize();
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }
  void OnClickChapterEntity(int32_t _chapter);
  void OnStageSelectEntity(int32_t _stage);

 private:
  void OnEnter() override;
  void OnChapter(int32_t _index, StageChapterSelectEntity& _entity);
  void OnStage(int32_t _index, StageSelectEntity& _entity);
  void SetMonsterList();
  void SetRewardList();
  void OnStageStart();
  void OnTrialStage();
  void OnToggle_AutoButton();

  std::vector<int32_t> m_chapterList, m_stageList;
  int32_t m_selectChapter = 1, m_selectStageID = 1, m_currTrialChapter = 1;

  FIELDS(StageSelectPopup, GuiBase, (Ref<ScrollContentOf<StageChapterSelectEntity>>, m_stageChapterScrollContent)
    (Ref<ScrollContentOf<StageSelectEntity>>, m_stageSelectScrollContent) (Ref<AtlasImage>, m_place) (Ref<LocalizeString>, m_power) (Ref<Node>, m_monsterSlotGrid) (Ref<Template>, m_spawnSlot)
    (Ref<Node>, m_rewardGrid) (Ref<Template>, m_rewardSlot) (Ref<Node>, m_auto) (Ref<Node>, m_autoCheck) (Ref<ExtensionButton>, m_stageButton) (Ref<Node>, m_trialButton));
  METHODS((OnStageStart) (OnTrialStage) (OnToggle_AutoButton));
};
