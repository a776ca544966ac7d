#pragma once
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "ui/framework/gui_base.hpp"

// How far the download is, below whatever is shown meanwhile.
class BundleDownloadPopup : public GuiBase {
 private:
  void OnFrame() override;

  FIELDS(BundleDownloadPopup, GuiBase, (Ref<Gauge>, m_progressBar) (Ref<LocalizeString>, m_description));
};
