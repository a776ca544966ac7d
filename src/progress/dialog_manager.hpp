#pragma once
#include "base/action.hpp"
#include "base/list.hpp"
#include "core/singleton_data.hpp"

#include <algorithm>

// The story's dialogs: which of them the player has seen to the end, and which comes next.
class DialogManager : public SingletonData<DialogManager> {
 public:
  void SetDialog(const List<int32_t>& _groupIds) { m_finished = _groupIds; }
  bool IsCondition(int32_t _groupId) const;  // the story has come that far
  bool IsFinished(int32_t _groupId) const { return std::ranges::find(m_finished, _groupId) != m_finished.end(); }
  void OpenPopup(int32_t _groupId) const;                         // DialogPopup with the group and, as 1 or 0, whether it may be skipped
  void OpenNext() const;                                          // the first one that is due and not seen yet, if any
  void Rest() { m_rests = true; }                                 // who leaves a talk has time for the next only after the next start
  void Send_Dialog_Finish(int32_t _groupId, Action<bool> _done);  // false: nothing was saved

 private:
  List<int32_t> m_finished;
  bool m_rests = false;
};
