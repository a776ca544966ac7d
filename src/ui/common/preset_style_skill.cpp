#include "ui/common/preset_style_skill.hpp"

#include "core/helper_sound.hpp"

REGISTER(Component, PresetStyleSkillSlot);
REGISTER(Component, PresetStyleSkillParent);

void PresetStyleSkillSlot::Initialize(const Place& _place) {
  m_place = _place;
  m_onEquip = {};
  m_isPicked = false;
  m_skillID = SkillDataManager::Instance().Temp_GetSkillSlotStyleID(_place.contents, _place.preset, _place.style, _place.slot);
  m_skillSlot->InitializeTable(m_skillID);
  if (m_skillID == 0) return;
  const SkillUserData skill(m_skillID);
  m_skillSlot->SetLevelText(skill.TotalSkillLevel());
  m_skillSlot->SetGradeStar(skill.Awaken());
}

void PresetStyleSkillSlot::Arm(int32_t _skillID, OnEquip _onEquip) {
  m_armedID = _skillID;
  m_onEquip = std::move(_onEquip);
}

void PresetStyleSkillSlot::Pick() {
  m_isPicked = true;
  SetActiveFrame(true);
}

void PresetStyleSkillSlot::OnClick() {
  if (m_onEquip) return m_onEquip(m_place.slot, m_armedID, m_place.style);
  if (m_skillID != 0) {
    Helper_Sound::Play_RemoveSFX();
    SkillDataManager::Instance().ChangeSkillSlotStyleID(m_place.contents, m_place.preset, m_place.slot, m_place.style, 0);
    Initialize(m_place);
  } else {
    Helper_Sound::Play_SlotSelectSFX();
    m_isPicked = !m_isPicked;
  }
  m_onEmpty(m_place.style, m_place.slot, m_isPicked);
}

PresetStyleSkillSlot::Place PresetStyleSkillParent::PlaceOf(size_t _index) const {
  PresetStyleSkillSlot::Place place = m_place;
  place.slot = static_cast<SkillSlot>(_index + 1);
  return place;
}

void PresetStyleSkillParent::Initialize(int32_t _preset, StyleType _style, ContentsType _contents) {
  m_place = {.contents = _contents, .preset = _preset, .style = _style};
  m_styleBackground->SetAtlas(AtlasType::UICONTENTS, TableManager::Skill::GetBattleStyle(_style)->Frame);
  for (size_t i = 0; i < m_presetSkillSlots.size(); i++) m_presetSkillSlots[i]->Initialize(PlaceOf(i));
}

// A skill of the other style leaves the empty places alone. Full ones tell of the press, so that nobody loses a skill by it.
void PresetStyleSkillParent::Arm(int32_t _skillID, const PresetStyleSkillSlot::OnEquip& _onEquip) {
  const bool isOwn = TableManager::Skill::GetSkillStyleType(_skillID) == m_place.style;
  for (const Ref<PresetStyleSkillSlot>& slot : m_presetSkillSlots) {
    if (isOwn || slot->SkillID() != 0) slot->Arm(_skillID, _onEquip);
    if (isOwn) slot->SetActiveFrame(slot->SkillID() != _skillID);
  }
}

void PresetStyleSkillParent::SetEmptySkillSlotCallback(const PresetStyleSkillSlot::OnEmpty& _onEmpty) {
  for (const Ref<PresetStyleSkillSlot>& slot : m_presetSkillSlots) slot->SetEmptySkillSlotCallback(_onEmpty);
}

void PresetStyleSkillParent::Pick(SkillSlot _slot) {
  for (size_t i = 0; i < m_presetSkillSlots.size(); i++) {
    m_presetSkillSlots[i]->Initialize(PlaceOf(i));
    if (PlaceOf(i).slot == _slot) m_presetSkillSlots[i]->Pick();
  }
}
