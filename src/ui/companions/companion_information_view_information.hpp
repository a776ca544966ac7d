#pragma once
#include "engine/ui/scroll_content.hpp"
#include "growth/companion_user_data.hpp"
#include "ui/common/skill_slot_base.hpp"

// One stat of a companion, and in gray how high it can rise.
class CompanionStatusText : public Component {
 public:
  void Initialize(StatusType _type, const CompanionUserData& _companion);

  FIELDS(CompanionStatusText, Component, (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_valueText));
};

// One skill of a companion. It says which awakening opens it; a press explains it.
class CompanionSkillInfoSlot : public Component {
 public:
  void Initialize(const CompanionUserData& _companion);

 private:
  void OnClick();

  CompanionUserData m_companion{0};

  FIELDS(CompanionSkillInfoSlot, Component, (CompanionSkillType, m_skillType) (Ref<SkillSlotBase>, m_skillSlot) (Ref<LocalizeString>, m_levelText)
    (Ref<Node>, m_lock));
  METHODS((OnClick));
};

// What a companion adds: skills and stats.
class CompanionInformationView_Information : public Component {
 public:
  void Initialize(const CompanionUserData& _companion);

 private:
  void OnEnabled() override;
  void OnItem(int32_t _index, CompanionStatusText& _item) { _item.Initialize(m_stats.at(static_cast<size_t>(_index)), m_companion); }
  void Refresh();

  CompanionUserData m_companion{0};
  std::vector<StatusType> m_stats;

  FIELDS(CompanionInformationView_Information, Component, (Ref<ScrollContentOf<CompanionStatusText>>, m_scrollContent)
    (List<Ref<CompanionSkillInfoSlot>>, m_infoSlotList));
};
