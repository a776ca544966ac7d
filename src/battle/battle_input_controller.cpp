#include "battle/battle_input_controller.hpp"

#include "base/utils_battle.hpp"
#include "battle/battle_record.hpp"
#include "battle/objects/battle_base.hpp"
#include "battle/objects/battle_field.hpp"
#include "battle/units/unit_base_companion.hpp"
#include "battle/units/unit_base_player_character.hpp"

void BattleInputController::Reset() {
  m_wantedMove = m_battle.MoveInputDirection = {};
  m_pressed = SkillSlot::NONE;
  m_isLifted = false;
  m_input = {};
}

void BattleInputController::UpdateController() {
  m_battle.MoveInputDirection = {};
  if (!m_wantedMove || !m_battle.IsEnableInput() || m_battle.IsSleepMode) return;
  m_battle.MoveInputDirection = UtilsBattle::RoundDotTwo(*m_wantedMove);
  m_record.AddVerifyData_Move(*m_battle.MoveInputDirection);
}

std::optional<BattleInputController::Button> BattleInputController::FindButton(SkillSlot _slot) const {
  const bool isCompanion = _slot >= SkillSlot::SLOT5 && _slot <= SkillSlot::SLOT7;
  const size_t index = static_cast<size_t>(_slot) - static_cast<size_t>(SkillSlot::SLOT5);
  UnitBase* unit = isCompanion ? m_battle.field.CompanionUnits[index].Get() : static_cast<UnitBase*>(m_battle.field.PlayerUnit().Get());
  if (!unit || (!isCompanion && _slot > SkillSlot::SLOT4)) return {};
  return Button{unit->SkillManager.get(), isCompanion ? SkillSlot::SLOT1 : _slot, isCompanion ? static_cast<int32_t>(index) : -1};
}

UnitSkillBase* BattleInputController::FindSkill(SkillSlot _slot) const {
  const auto button = FindButton(_slot);
  return button ? button->skills->GetSkillWithSkillSlot(button->slot) : nullptr;
}

bool BattleInputController::IsInputState() const {
  const auto hero = m_battle.field.PlayerUnit();
  return hero && hero->SkillManager->IsInput();
}

void BattleInputController::Send(SkillSlot _slot, SkillInputState _state) {
  m_input.inputState = _state;
  const auto button = FindButton(_slot);
  const UnitSkillBase* used = button ? button->skills->UpdateSkillInput(button->slot, m_input) : nullptr;
  if (used) m_record.AddVerifyData_SkillUse(button->slot, button->companion, used->UseInput() ? &used->InputPosition : nullptr);
}

void BattleInputController::OnPointerDownSkillButton(SkillSlot _slot) {
  if (m_pressed != SkillSlot::NONE || m_battle.IsFastPVP) return;
  m_pressed = _slot;
  m_input.dragOffset = {};
  m_screenPosition.reset();
  Send(_slot, SkillInputState::PRESS_DOWN);
}

void BattleInputController::OnPointerDragSkillButton(Vector2 _screenPosition) {
  constexpr float offsetOfPoint = 0.01f;
  if (m_pressed == SkillSlot::NONE || !m_battle.IsEnableInput()) return;
  if (m_screenPosition) m_input.dragOffset += (_screenPosition - *m_screenPosition) * offsetOfPoint;
  m_screenPosition = _screenPosition;
  Send(m_pressed, SkillInputState::DRAG);
}

void BattleInputController::OnPointerUpSkillButton() {
  m_isLifted = m_pressed != SkillSlot::NONE;
  UseLiftedButton();
}

void BattleInputController::UseLiftedButton() {
  if (!m_isLifted || !m_battle.IsEnableInput()) return;
  m_isLifted = false;
  if (const SkillSlot slot = std::exchange(m_pressed, SkillSlot::NONE); slot != SkillSlot::NONE) Send(slot, SkillInputState::PRESS_UP);
}
