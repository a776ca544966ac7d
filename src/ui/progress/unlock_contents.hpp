#pragma once
#include "engine/scene/node.hpp"
#include "engine/scene/opt.hpp"
#include "progress/quest_user_data.hpp"

// The lock on a button or tab whose contents are not open yet. Ask it before you act: if (m_lock->IsLockContents()) return
// m_lock->OnClickUnlock();
class UnlockContents : public Component {
 public:
  void SetUnlockContents(ContentsType _contents);
  bool IsLockContents() const;
  void OnClickUnlock();  // tells what is missing; nothing when it is open

 protected:
  void OnEnabled() override;

 private:
  QuestUserData Goal() const;
  void Refresh();
  void OnChange(ConditionType) { Refresh(); }

  FIELDS(UnlockContents, Component, (ContentsType, m_contentsType) (Opt<Node>, m_unlockObject) (Opt<Node>, m_lockObject));
  METHODS((OnClickUnlock));
};
