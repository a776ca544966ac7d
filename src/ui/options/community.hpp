#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "net/protocol/enums.hpp"
#include "ui/framework/gui_base.hpp"

// The way from the options to where players of this computer's language meet. It hides itself when there is no such place.
class UIOptionCommunityButton : public Component {
 private:
  void OnCreated() override;
  void Initialize();
  void OnClick_Button();

  std::string m_uri;

  FIELDS(UIOptionCommunityButton, Component, (Ref<AtlasImage>, m_icon) (Ref<LocalizeString>, m_context));
  METHODS((OnClick_Button));
};

// One place where players meet, to be seen only if the server knows its address.
class CommunityEntity : public Component {
 public:
  void Initialize();

 private:
  void OnClick();

  std::string m_url;

  FIELDS(CommunityEntity, Component, (CommunityType, m_communityType));
  METHODS((OnClick));
};

// All of them.
class CommunityPopup : public GuiBase {
 private:
  void OnEnter() override;

  FIELDS(CommunityPopup, GuiBase, (List<Ref<CommunityEntity>>, m_communityEntityList));
};
