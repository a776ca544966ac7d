#pragma once
#include "engine/ui/scroll_view.hpp"
#include "ui/common/priced_view.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/skills/skill_information_view_awake.hpp"
#include "ui/skills/skill_information_view_upper.hpp"

ENUM(SkillInformationCategoryType, (Effect, 0) (Awake));
TABS(SkillInfoCategoryButtonBase, SkillInfoCategoryButtonMenuBase, SkillInformationCategoryType);

// What the skill does, alone and by being owned.
class SkillInformationViewEffect : public Component {
 public:
  void Initialize(int32_t _skillID);

  FIELDS(SkillInformationViewEffect, Component, (Ref<LocalizeString>, m_holdStatusText) (Ref<LocalizeString>, m_skillEffectText)
    (Ref<LocalizeString>, m_awakenEffectText) (List<Ref<AtlasImage>>, m_gradeStar));
};

// Details of one skill, over the left half of the skill screen.
class SkillInformationParent : public PricedView {
 public:
  void Initialize(SkillInformationCategoryType _category, int32_t _skillID, Action<> _onExit);
  void Exit();

 private:
  void OnEnabled() override;
  void OnTab(SkillInformationCategoryType _category) { Initialize(_category, m_skillID, m_onExit); }
  void OnChange(int32_t) { Refresh(); }
  void ShowState() override;
  void Refresh();

  int32_t m_skillID = 0;
  SkillInformationCategoryType m_category = SkillInformationCategoryType::Effect;
  Action<> m_onExit;

  FIELDS(SkillInformationParent, PricedView, (Ref<SkillInformationViewUpper>, m_viewUpper) (Ref<SkillInformationViewEffect>, m_viewEffect)
    (Ref<SkillInformationViewAwake>, m_viewAwake) (Ref<LocalizeString>, m_nameText) (Ref<SkillInfoCategoryButtonMenuBase>, m_buttonMenu)
    (Ref<RedDotOf<SkillUserData>>, m_reddotAwaken) (Ref<ScrollView>, m_scrollRect));
  METHODS((Exit));
};
