#pragma once
#include "base/record.hpp"

ENUM(NativeIconActivity, (None, 0) (Icon01) (Icon02) (Icon03));

// The picture by which the desktop shows the game. The choice outlives the program.
namespace NativeIcon {
void ChangeIcon(NativeIconActivity _icon);
void ResetIcon();
void Apply();  // the choice of an earlier run, once there is a window
}
