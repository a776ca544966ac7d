#pragma once
#include "engine/ui/localize_string.hpp"
#include "ui/main/video_player.hpp"

// The first scene: our mark, then the title, behind which everything is prepared for the walk.
class LogoSceneInitializer : public Component {
 public:
  void StartLogo();

 private:
  void OnCreated() override;
  Routine PlayVideo();
  void Prepare();
  void InitializeTitle();
  void StartProcess();

  FIELDS(LogoSceneInitializer, Component, (Ref<VideoPlayer>, m_videoPlayer) (Ref<Node>, m_backgroundHide) (Ref<LocalizeString>, m_version)
    (Ref<LocalizeString>, m_copyright));
};
