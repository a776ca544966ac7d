#pragma once
#include "engine/scene/opt.hpp"
#include "engine/ui/localize_string.hpp"

// Where the party is, and the way to the next trial.
class MainAutoPlayButton : public Component {
 public:
  void Initialize();
  void OnClick_Trial();

 private:
  void OnEnabled() override;

  FIELDS(MainAutoPlayButton, Component, (Ref<LocalizeString>, m_contentsName) (Ref<LocalizeString>, m_stageNumber) (Ref<Node>, m_trialParent)
    (Ref<Node>, m_trialParent_Trying) (Ref<Node>, m_trialButton));
  METHODS((OnClick_Trial));
};
