#pragma once
#include "engine/ui/localize_string.hpp"
#include "growth/companion_user_data.hpp"
#include "ui/framework/tooltip_data.hpp"

// One thing to know about a companion, once he likes the player enough.
class CompanionStoryEntity : public Component {
 public:
  void Initialize(const CompanionUserData& _companion);

  FIELDS(CompanionStoryEntity, Component, (CompanionProfileType, m_profileType) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_description)
    (Ref<LocalizeString>, m_unlock) (Ref<TooltipData_Description>, m_tooltip));
};

// Who the companion is.
class CompanionInformationView_Profile : public Component {
 public:
  void Initialize(const CompanionUserData& _companion);

 private:
  void OnEnabled() override;
  void Refresh() { Initialize(m_companion); }

  CompanionUserData m_companion{0};

  FIELDS(CompanionInformationView_Profile, Component, (List<Ref<CompanionStoryEntity>>, m_storyEntList) (Ref<LocalizeString>, m_storyText));
};
