#pragma once
#include "base/action.hpp"
#include "growth/skill_data_manager.hpp"
#include "ui/common/skill_slot_base.hpp"

// One place for a skill in the working copy of a preset. A press empties a full one and picks an empty one as the place for the
// next skill; while a skill is armed, it goes here instead.
class PresetStyleSkillSlot : public Component {
 public:
  struct Place {
    ContentsType contents = ContentsType::Stage;
    int32_t preset = 0;
    StyleType style = StyleType::OneHandMeele;
    SkillSlot slot = SkillSlot::SLOT1;
  };
  using OnEquip = Action<SkillSlot, int32_t, StyleType>;
  using OnEmpty = Action<StyleType, SkillSlot, bool>;  // the last: it was picked, not emptied or let go

  void Initialize(const Place& _place);  // also ends arming
  void Arm(int32_t _skillID, OnEquip _onEquip);
  void SetEmptySkillSlotCallback(OnEmpty _onEmpty) { m_onEmpty = std::move(_onEmpty); }
  void SetActiveFrame(bool _isShown) { m_skillSlot->SetActiveSelected(_isShown); }
  void Pick();
  int32_t SkillID() const { return m_skillID; }

 private:
  void OnClick();

  Place m_place;
  int32_t m_skillID = 0, m_armedID = 0;
  bool m_isPicked = false;
  OnEquip m_onEquip;
  OnEmpty m_onEmpty;

  FIELDS(PresetStyleSkillSlot, Component, (Ref<SkillSlotBase>, m_skillSlot));
  METHODS((OnClick));
};

// The skills of one fighting style in the working copy of a preset.
class PresetStyleSkillParent : public Component {
 public:
  void Initialize(int32_t _preset, StyleType _style, ContentsType _contents);  // also ends arming and picking
  void Arm(int32_t _skillID, const PresetStyleSkillSlot::OnEquip& _onEquip);   // which may come with a skill of the other style
  void SetEmptySkillSlotCallback(const PresetStyleSkillSlot::OnEmpty& _onEmpty);
  void Pick(SkillSlot _slot);  // an empty place; the others are let go

 private:
  PresetStyleSkillSlot::Place PlaceOf(size_t _index) const;

  PresetStyleSkillSlot::Place m_place;

  FIELDS(PresetStyleSkillParent, Component, (Ref<AtlasImage>, m_styleBackground) (List<Ref<PresetStyleSkillSlot>>, m_presetSkillSlots));
};
