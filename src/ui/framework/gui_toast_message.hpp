#pragma once
#include "engine/ui/animator.hpp"
#include "engine/ui/localize_string.hpp"

// The one toast of the game: a short line that comes and goes over all screens. A new one takes the place of the last, for all
// of its own time. It waits while it would cover what is just being told, and goes when that begins; nobody has read one that
// went at once, so it comes again.
class GuiToastMessage : public Component {
 public:
  void ShowToast(const std::string& _msg, float _duration);  // the key of a text, or a text; seconds
  void Hold(double _seconds);                                // the main interface tells something where it would stand

 private:
  bool MayShow() const;
  Routine Run(std::string _msg, float _duration);
  void Place(float _share = 1);  // of the way to where it belongs
  RoutineHandle m_running;
  double m_heldUntil = 0;  // in seconds of the game

  FIELDS(GuiToastMessage, Component, (Ref<LocalizeString>, m_context) (Ref<Animator>, m_animator));
};
