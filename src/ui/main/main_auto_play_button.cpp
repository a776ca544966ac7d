#include "ui/main/main_auto_play_button.hpp"

#include "balance/index/contents.hpp"
#include "balance/index/stages.hpp"
#include "battle/battle_manager.hpp"
#include "core/helper_sound.hpp"
#include "core/screens.hpp"

REGISTER(Component, MainAutoPlayButton);

void MainAutoPlayButton::OnEnabled() {
  Listen(BattleManager::Instance().OnSetBattle, &MainAutoPlayButton::Initialize);
  Initialize();
}

// Stages and trials are numbered within their chapter, all others by their floor.
void MainAutoPlayButton::Initialize() {
  const BattleManager& battle = BattleManager::Instance();
  const ContentsType type = battle.CurrentContentsType;
  if (const auto contents = TableManager::Contents::GetContents(type)) m_contentsName->SetLocaleKey(contents->ContentsName);
  const bool isChapter = type == ContentsType::Stage || type == ContentsType::Trial;
  const auto stage = isChapter ? TableManager::Stage::FindStageWithID(battle.CurrentNumber) : nullptr;
  m_stageNumber->SetCustomText(stage ? std::to_string(stage->Chapter) + "-" + std::to_string(stage->Number)
                                     : std::to_string(battle.CurrentNumber));
  m_trialParent->SetActive(battle.IsStageMode());
  m_trialParent_Trying->SetActive(!battle.IsStageMode());
}

void MainAutoPlayButton::OnClick_Trial() {
  Helper_Sound::Play_DungeonEntrySFX();
  Screens::Get().Open("StageSelectPopup", GuiLayer::Layer3);
}
