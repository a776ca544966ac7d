#pragma once
#include "net/protocol/player_states.hpp"
#include "ui/common/companion_profile_entity.hpp"
#include "ui/common/player_profile_slot.hpp"
#include "ui/common/preset_number_button.hpp"
#include "ui/common/skill_slot_base.hpp"

// How far a player has come in one mode.
class UIMainProfileRankEntity : public Component {
 public:
  void Initialize(ContentsType _contents, int32_t _rank);

  FIELDS(UIMainProfileRankEntity, Component, (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_context));
};

// Who it is, who walks along, and the places among all players.
class UIMainProfileLeftParent : public Component {
 public:
  void Initialize(const SProfile& _profile);

 private:
  void ShowRanks(const SProfile& _profile);
  void OnClick_Profile();

  FIELDS(UIMainProfileLeftParent, Component, (Ref<PlayerProfileSlot>, m_profileSlot) (Ref<LocalizeString>, m_level) (Ref<LocalizeString>, m_nickname)
    (Ref<LocalizeString>, m_power) (List<Ref<CompanionProfileEntity>>, m_companionList) (List<Ref<UIMainProfileRankEntity>>, m_rankEntityList) (Ref<Node>, m_profileChangeBtn));
  METHODS((OnClick_Profile));
};

// The skills of both fighting styles, one preset at a time.
class UIMainProfileRightParent : public Component {
 public:
  void Initialize(const SProfile& _profile);

 private:
  using Slots = List<Ref<SkillSlotBase>>;
  void OnSelectSkillPreset(int32_t _index);
  void ShowSkills(const Slots& _slots, int32_t _style);

  SProfile m_profileData;
  int32_t m_selectIndex = 0;

  FIELDS(UIMainProfileRightParent, Component, (Slots, m_firstStyleSkills) (Slots, m_secondStyleSkills) (List<Ref<PresetNumberButton>>, m_skillPresetButton));
};
