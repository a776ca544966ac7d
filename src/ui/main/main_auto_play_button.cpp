#include "ui/main/main_auto_play_button.hpp"

#include "balance/index/contents.hpp"
#include "balance/index/stages.hpp"
#include "battle/battle_manager.hpp"
#include "core/helper_sound.hpp"
#include "core/screens.hpp"
#include "modes/stage_trial_manager.hpp"

REGISTER(Component, MainAutoPlayButton);

namespace {
template <class Row>
std::string InChapter(const Row& _row) {
  return _row ? std::to_string(_row->Chapter) + "-" + std::to_string(_row->Number) : "";
}

// Stages and trials are numbered within their chapter, floors from the first on; other places have no number.
std::string NumberOf(ContentsType _type, int32_t _number) {
  switch (_type) {
    case ContentsType::Stage: return InChapter(TableManager::Stage::FindStageWithID(_number));
    case ContentsType::Trial: return InChapter(TableManager::Trial::FindTrialWithID(_number));
    case ContentsType::BossBattle:
    case ContentsType::GrowDungeon:
    case ContentsType::PlayerVsPlayer: return "";
    default: return std::to_string(_number);
  }
}
}

void MainAutoPlayButton::OnEnabled() {
  Listen(BattleManager::Instance().OnSetBattle, &MainAutoPlayButton::Initialize);
  Initialize();
}

void MainAutoPlayButton::Initialize() {
  const BattleManager& battle = BattleManager::Instance();
  const ContentsType type = battle.CurrentContentsType;
  if (const auto contents = TableManager::Contents::GetContents(type)) m_contentsName->SetLocaleKey(contents->ContentsName);
  m_stageNumber->SetCustomText(NumberOf(type, battle.CurrentNumber));
  m_trialParent->SetActive(battle.IsStageMode());
  m_trialParent_Trying->SetActive(!battle.IsStageMode());
  m_trialButton->SetActive(bool(TableManager::Trial::FindTrialWithID(StageTrialManager::Instance().NextTrial())));
}

void MainAutoPlayButton::OnClick_Trial() {
  Helper_Sound::Play_DungeonEntrySFX();
  Screens::Get().Open("StageSelectPopup", GuiLayer::Layer3);
}
