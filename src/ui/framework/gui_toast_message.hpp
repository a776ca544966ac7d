#pragma once
#include "engine/ui/animator.hpp"
#include "engine/ui/localize_string.hpp"

// The one toast of the game: a short line that comes and goes over all screens. A new one takes the place of the last, for all
// of its own time.
class GuiToastMessage : public Component {
 public:
  void ShowToast(const std::string& _msg, float _duration);  // the key of a text, or a text; seconds

 private:
  Routine End(float _duration);
  RoutineHandle m_end;

  FIELDS(GuiToastMessage, Component, (Ref<LocalizeString>, m_context) (Ref<Animator>, m_animator));
};
