#pragma once
#include "ui/framework/gui_base.hpp"

// Asks once, on the walk and when the guide has come far enough, for a few words about the game.
class ReviewPopup : public GuiBase {
 public:
  static void Check();
  void OnExit() override {}  // only an answer closes it

 private:
  void OnClick_Later() { GuiBase::OnExit(); }
  void OnClick_Review();

  FIELDS(ReviewPopup, GuiBase);
  METHODS((OnClick_Later) (OnClick_Review));
};
