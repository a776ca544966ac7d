#include "core/game_manager.hpp"

#include "base/registry.hpp"
#include "core/game_scene_manager.hpp"
#include "core/load_task_manager.hpp"
#include "core/screens.hpp"

void GameManager::OnExitGame() { s_isExiting = true; }

void GameManager::ErrorSync(ErrorCode _code) {
  if (!Share::Define::IsCouponError(static_cast<int32_t>(_code))) ErrorSyncMsgBox(_code);
}

void GameManager::ErrorSyncMsgBox(ErrorCode _code) {
  MessageBox box{.text = "ERROR_" + ToText(_code), .closesOutside = false, .layer = GuiLayer::Layer5};
  if (!Share::Define::IsCloseOnly(static_cast<int32_t>(_code))) box.onConfirm = [] { Restart(false); };
  Screens::Get().Ask(box);
}

void GameManager::ServerErrorMsgBox() {
  Screens::Get().Close("SceneLoadingPopup");
  Screens::Get().Ask(
      {.title = "ui_common_w_error", .text = "ui_common_s_sever_error", .onConfirm = &GameManager::OnExitGame, .closesOutside = false});
}

void GameManager::OddServerMsgBox() {
  Screens::Get().Close("SceneLoadingPopup");
  Screens::Get().Ask({.title = "ui_common_w_error",
                      .text = "ui_common_s_odd_server",
                      .confirm = "ui_common_w_retry",
                      .cancel = "ui_common_w_game_exit",
                      .onConfirm = [] { Restart(false); },
                      .onCancel = &GameManager::OnExitGame,
                      .closesOutside = false,
                      .layer = GuiLayer::Layer5});
}

void GameManager::ContentErrorMsgBox() {
  OnContentErrorEvent.Raise();  // the box itself may be damaged
  OddServerMsgBox();
}

// Also in the middle of the way in: what was on is given up.
void GameManager::Restart(bool _skipLogo) {
  GameSceneManager::skipLogo = _skipLogo;
  LoadTaskManager::Instance().RunAlone(Registry<LoadTask>::Make("LoadTask_Restart"));
}
