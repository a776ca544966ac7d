#pragma once
#include "core/load_task.hpp"
#include "engine/assets/asset_bundle_manager.hpp"

// Fetches the pictures and sounds that are missing, and tells the story so far meanwhile.
class LoadTask_AssetBundle : public LoadTask {
 public:
  Routine OnTask() override;
  float OnProgress() const override { return m_information.progress; }
  std::string OnDescription() const override { return m_information.desc; }

 private:
  void StartDownload();
  void OnDownloaded();
  Routine CoBundleDownload(AssetBundleDownloadInformation _information);
  Routine AskForDownload(int32_t _megabytes);
  Routine EndDownload();

  AssetBundleDownloadInformation m_information;  // as last reported by the download
  bool m_isConfirmed = false;
};
