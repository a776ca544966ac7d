#include "ui/options/app_icon_popup.hpp"

#include "core/helper_sound.hpp"

REGISTER(Component, AppIconSelectEntity);
REGISTER(Component, AppIconPopup);

void AppIconSelectEntity::OnClick() {
  Helper_Sound::Play_ApplySFX();
  NativeIcon::ChangeIcon(m_iconActivity);
}
