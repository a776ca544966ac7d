#pragma once
#include "engine/ui/atlas_image.hpp"

// The game's name as a picture, in the writing of this computer's language.
class TitleLocalize : public Component {
 private:
  void OnEnabled() override;

  FIELDS(TitleLocalize, Component, (Ref<AtlasImage>, m_title));
};
