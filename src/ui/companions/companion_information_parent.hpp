#pragma once
#include "ui/companions/companion_information_view_awake.hpp"
#include "ui/companions/companion_information_view_information.hpp"
#include "ui/companions/companion_information_view_profile.hpp"
#include "ui/companions/companion_information_view_transcendence.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/progress/unlock_contents.hpp"

ENUM(CompanionInformationCategory, (Information, 0) (Awaken) (Profile) (Transcendence));

class CompanionInfoCategoryButtonBase : public ButtonBase<CompanionInformationCategory> {
 public:
  void OnClick() override;

  FIELDS(CompanionInfoCategoryButtonBase, ButtonBase<CompanionInformationCategory>, (Opt<UnlockContents>, m_unlock));
};
using CompanionInfoCategoryButtonMenu = ButtonMenuBase<CompanionInformationCategory, CompanionInfoCategoryButtonBase>;
class CompanionInfoCategoryButtonMenuBase : public CompanionInfoCategoryButtonMenu {
  FIELDS(CompanionInfoCategoryButtonMenuBase, CompanionInfoCategoryButtonMenu);
};

// Four tabs about one companion. Who has not joined yet has only the first.
class CompanionInformationParent : public Component {
 public:
  void Reset() { m_category = CompanionInformationCategory::Information; }
  void Initialize(const CompanionUserData& _companion);  // on the tab that was open

 private:
  void OnEnabled() override;
  void SetView(CompanionInformationCategory _category);

  CompanionUserData m_companion{0};
  CompanionInformationCategory m_category = CompanionInformationCategory::Information;

  FIELDS(CompanionInformationParent, Component, (Ref<CompanionInfoCategoryButtonMenuBase>, m_buttonTab)
    (Ref<Node>, m_awakenDisable) (Ref<Node>, m_profileDisable) (Ref<Node>, m_transcendenceDisable) (Ref<RedDotOf<CompanionUserData>>, m_reddotAwaken)
    (Ref<CompanionInformationView_Information>, m_viewInformation) (Ref<CompanionInformationView_Awake>, m_viewAwake)
    (Ref<CompanionInformationView_Profile>, m_viewProfile) (Ref<CompanionInformationView_Transcendence>, m_viewTranscendence));
};
