#pragma once
#include "balance/enums.hpp"
#include "core/singleton_data.hpp"

#include <set>
#include <vector>

// Notices what has opened since the player last saw the main screen, and shows it to him once.
class UnlockContentsManager : public SingletonData<UnlockContentsManager> {
 public:
  static bool IsOpen(ContentsType _contents);  // what no table locks is open

  void InitializePreload();                  // what is open at the start is no news
  void CheckUnlockContents();                // the main screen is in front again
  std::vector<ContentsType> unlocked;  // what the notice has to tell; it empties this when it closes

 private:
  std::set<ContentsType> m_known;
  bool m_isReady = false;
};
