#pragma once
#include "engine/ui/scroll_content.hpp"
#include "growth/skill_data_manager.hpp"
#include "ui/common/skill_slot_base.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"
#include "ui/progress/red_dot.hpp"

// What one awakening of a skill brings.
class SkillAwakeEffectEntity : public Component {
 public:
  void Initialize(int32_t _skillID, int32_t _awaken);

  FIELDS(SkillAwakeEffectEntity, Component, (Ref<AtlasImage>, m_disableImage) (Ref<LocalizeString>, m_awakenText) (Ref<LocalizeString>, m_effectText));
};

// Awakening a skill with spare copies.
class SkillInformationViewAwake : public Component {
 public:
  void Initialize(int32_t _skillID);

 private:
  void OnEnabled() override;
  void OnItem(int32_t _index, SkillAwakeEffectEntity& _item) { _item.Initialize(m_skillID, _index + 1); }
  void OnClick_Awake();

  int32_t m_skillID = 0;

  FIELDS(SkillInformationViewAwake, Component, (Ref<ScrollContentOf<SkillAwakeEffectEntity>>, m_scrollContent) (Ref<SkillSlotBase>, m_beforeSlot)
    (Ref<SkillSlotBase>, m_afterSlot) (Ref<AtlasImage>, m_arrowImage) (Ref<Node>, m_awakeBtn) (Ref<Node>, m_maxObject)
    (Ref<AtlasImage>, m_buttonSkillIcon) (Ref<LocalizeString>, m_buttonPriceText) (Ref<RedDotOf<SkillUserData>>, m_reddot)
    (Ref<QuestGuidePointerEvent>, m_guideEvent));
  METHODS((OnClick_Awake));
};
