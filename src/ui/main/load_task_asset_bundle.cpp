#include "ui/main/load_task_asset_bundle.hpp"

#include "core/data_storage.hpp"
#include "core/game_manager.hpp"
#include "core/opening.hpp"
#include "core/screens.hpp"
#include "net/services/analytics_log_manager.hpp"

namespace {
constexpr const char* Story = "OpeningPopup";
constexpr const char* Progress = "BundleDownloadPopup";

// Above the story, which would hide it.
void Ask(const std::string& _title, const std::string& _text, const std::string& _confirm, Action<> _onConfirm,
         const std::vector<std::string>& _arguments = {}) {
  Screens::Get().Ask({.title = _title,
                      .text = _text,
                      .textArguments = _arguments,
                      .confirm = _confirm,
                      .onConfirm = std::move(_onConfirm),
                      .closesOutside = false,
                      .layer = GuiLayer::Layer5});
}
}

Routine LoadTask_AssetBundle::OnTask() {
  StartDownload();
  co_return;
}

void LoadTask_AssetBundle::StartDownload() {
  AssetBundleManager& bundles = AssetBundleManager::Instance();
  bundles.DownloadedEvent.Add(this, &LoadTask_AssetBundle::OnDownloaded);
  bundles.StartDownloadAssetBundle(
      [this](AssetBundleDownloadInformation _information) { return CoBundleDownload(std::move(_information)); });
}

void LoadTask_AssetBundle::OnDownloaded() { AnalyticsLogManager::Instance().F_Down_Res(); }

Routine LoadTask_AssetBundle::CoBundleDownload(AssetBundleDownloadInformation _information) {
  switch (_information.state) {
    case AssetBundleDownloadState::InsufficientDisk:
      Ask("ui_common_w_download", "ui_common_s_download_insufficient", "ui_common_w_game_exit", &GameManager::OnExitGame);
      break;
    case AssetBundleDownloadState::ByteCheck: {
      Routine answer = AskForDownload(_information.bytes);
      co_await answer;
      break;
    }
    case AssetBundleDownloadState::StartDownload:
      AnalyticsLogManager::Instance().F_Down_Res_Start();
      Screens::Get().Open(Story, GuiLayer::Layer4, {Opening::Waits});
      Screens::Get().Open(Progress, GuiLayer::Layer5);
      break;
    case AssetBundleDownloadState::Downloading: m_information = _information; break;
    case AssetBundleDownloadState::NetworkError:
      if (_information.isOdd) GameManager::OddServerMsgBox();
      else Ask("ui_common_w_error", "ui_common_s_error_network", "ui_common_w_retry", {this, &LoadTask_AssetBundle::StartDownload});
      break;
    case AssetBundleDownloadState::Success: {
      Routine end = EndDownload();
      co_await end;
      break;
    }
    default: break;
  }
  co_await NextFrame();
}

Routine LoadTask_AssetBundle::AskForDownload(int32_t _megabytes) {
  AnalyticsLogManager::Instance().F_Down_Res_Ask();
  m_isConfirmed = false;
  Ask("ui_common_w_download", "ui_common_s_download_notice", "ui_common_w_download", {this, [this] { m_isConfirmed = true; }},
      {std::to_string(_megabytes) + "mb"});
  while (!m_isConfirmed) co_await NextFrame();
}

// Who has begun to watch the story may see its end.
Routine LoadTask_AssetBundle::EndDownload() {
  const bool isShown = Screens::Get().IsOpen(Story);
  if (isShown || !DataStorage::Option_Settings::LoadOpening()) Screens::Get().Open(Story, GuiLayer::Layer3, {Opening::MaySkip});
  Screens::Get().Close(Progress);
  while (Screens::Get().IsOpen(Story)) co_await NextFrame();
  Finish();
}
