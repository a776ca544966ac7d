#pragma once
#include "balance/index/quests.hpp"
#include "core/singleton_component.hpp"
#include "ui/progress/quest_guide_pointer_event.hpp"

// The finger that leads through the guide quests: it stands on the control that the player should press next, and moves on as
// the screens open that the quest names. It looks anew each frame, so that nothing has to tell it when a quest is done.
class GuidePointer : public SingletonComponent<GuidePointer> {
 public:
  void Add(QuestGuidePointerEvent& _target);                      // whenever it comes to be seen
  Ref<QuestGuidePointerEvent> Target() const { return m_shown; }  // empty while there is nothing to press

 protected:
  void OnLateFrame() override;

 private:
  struct Step {
    Ref<QuestGuidePointerEvent> target;
    float degrees = 0;
  };
  Step FindNext();

  std::vector<Ref<QuestGuidePointerEvent>> m_targets;  // in the order in which they came
  Ref<QuestGuidePointerEvent> m_shown;
  std::string m_pointer;  // whose steps these are
  RowList<TableData_Questpointer> m_steps;

  FIELDS(GuidePointer, SingletonComponent<GuidePointer>);
};
