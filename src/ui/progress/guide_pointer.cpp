#include "ui/progress/guide_pointer.hpp"

#include "progress/quest_data_manager.hpp"

void GuidePointer::Add(QuestGuidePointerEvent& _target) {
  std::erase(m_targets, &_target);  // it was hidden for less than a frame
  m_targets.push_back(&_target);
  if (m_shown == &_target) m_shown = {};  // its finger went when it was hidden
}

GuidePointer::Step GuidePointer::FindNext() {
  const QuestUserData quest = QuestDataManager::Instance().CurrentGuide();
  if (!quest.QuestTable() || quest.QuestTable()->Pointer.empty() || quest.IsPossibleClear()) return {};
  if (quest.QuestTable()->Pointer != m_pointer) {
    m_pointer = quest.QuestTable()->Pointer;
    m_steps = TableManager::Quest::GetQuestPointerList(m_pointer);
  }
  // The last step whose control is to be seen: what lies before it has been done.
  Step next;
  for (const TableData_Questpointer& step : m_steps) {
    const auto target = std::ranges::find_if(m_targets, [&](const Ref<QuestGuidePointerEvent>& _target) {
      return _target->EmphasisType() == step.EmphasisObjectType && _target->IsWanted();
    });
    if (target != m_targets.end()) next = {*target, static_cast<float>(step.CursorRotationValue)};
  }
  return next;
}

void GuidePointer::OnLateFrame() {
  std::erase_if(m_targets, [](const Ref<QuestGuidePointerEvent>& _target) { return !_target || !_target->IsActiveAndEnabled(); });
  const Step next = FindNext();
  if (m_shown && m_shown != next.target) m_shown->Point(false);
  if (next.target && m_shown != next.target) next.target->Point(true, next.degrees);
  m_shown = next.target;
}
