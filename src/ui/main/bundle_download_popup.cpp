#include "ui/main/bundle_download_popup.hpp"

#include "core/load_task_manager.hpp"

REGISTER(Component, BundleDownloadPopup);

void BundleDownloadPopup::OnFrame() {
  m_progressBar->SetValue(LoadTaskManager::Instance().Progress());
  m_description->SetLocaleKey(LoadTaskManager::Instance().Description());
}
