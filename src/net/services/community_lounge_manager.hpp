#pragma once
#include "base/action.hpp"
#include "core/singleton_component.hpp"

// The lounge of a community, over the game. There is none here, so its banner is over as soon as it is asked for.
class CommunityLoungeManager : public SingletonComponent<CommunityLoungeManager> {
 public:
  void OpenBanner(const Action<>& _whenClosed = {}) { _whenClosed(); }

  FIELDS(CommunityLoungeManager, SingletonComponent<CommunityLoungeManager>);
};
