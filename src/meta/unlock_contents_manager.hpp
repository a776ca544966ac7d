#pragma once
#include "balance/enums.hpp"
#include "core/singleton_component.hpp"

#include <set>
#include <vector>

// Notices what has opened since the player last saw the main screen, and shows it to him once. Then, when nothing else waits to be
// read, the story goes on.
class UnlockContentsManager : public SingletonComponent<UnlockContentsManager> {
 public:
  static bool IsOpen(ContentsType _contents);  // what no table locks is open

  void InitializePreload();            // what is open at the start is no news
  void CheckUnlockContents();          // the main screen is in front again
  std::vector<ContentsType> unlocked;  // what the notice has to tell; who closes it knows

 protected:
  void OnLateFrame() override;

 private:
  std::set<ContentsType> m_known;
  bool m_isReady = false;
  bool m_isStoryDue = false;

  FIELDS(UnlockContentsManager, SingletonComponent<UnlockContentsManager>);
};
