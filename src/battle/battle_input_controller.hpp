#pragma once
#include "battle/basics/skill_input_data.hpp"
#include "battle/units/unit_skill_manager.hpp"

class BattleBase;
class BattleRecord;

// What the player wants: a way for the hero to go, and skills at the press of a button. Whoever reads stick, keys and pointer
// tells it here; the battle asks once in each frame.
class BattleInputController {
 public:
  BattleInputController(BattleBase& _battle, BattleRecord& _record) : m_battle(_battle), m_record(_record) {}
  void Reset();

  void SetMove(std::optional<Vector2> _direction) { m_wantedMove = _direction; }  // none: nobody steers

  // One button at a time. Buttons 5 to 7 are those of the companions. Whoever lets go before a duel begins strikes at its start.
  void OnPointerDownSkillButton(SkillSlot _slot);
  void OnPointerDragSkillButton(Vector2 _screenPosition);
  void OnPointerUpSkillButton();
  void SetIsEnter(bool _isEnter) { m_input.isEnter = _isEnter; }
  void ClearPressedSkillSlot() { m_pressed = SkillSlot::NONE; }
  bool IsInputState() const;  // a skill of the hero is being aimed

  UnitSkillBase* FindSkill(SkillSlot _slot) const;  // behind the button; null for none

  void UseLiftedButton();   // before each battle frame
  void UpdateController();  // after each battle frame

 private:
  struct Button {
    UnitSkillManager* skills;
    SkillSlot slot;     // in its own manager
    int32_t companion;  // -1: the hero's own
  };
  std::optional<Button> FindButton(SkillSlot _slot) const;
  void Send(SkillSlot _slot, SkillInputState _state);

  BattleBase& m_battle;
  BattleRecord& m_record;
  std::optional<Vector2> m_wantedMove;
  SkillSlot m_pressed = SkillSlot::NONE;
  bool m_isLifted = false;  // … but what that does is still to come
  SkillInputData m_input;
  std::optional<Vector2> m_screenPosition;
};
