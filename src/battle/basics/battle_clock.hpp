#pragma once
#include "base/action.hpp"

#include <string>
#include <vector>

// What else decides a battle beside its objects: spawning, a boss that gets up again, the checks of the mode. It happens right
// after a battle frame and counts in those, so that it comes at the same moment at any game speed. Asking for a name again
// replaces it.
class BattleClock {
 public:
  void AddUpdate(const std::string& _key, float _rate, Action<float> _action);  // so many times a second
  void AddTimer(const std::string& _key, float _seconds, Action<> _whenOver);
  void Remove(const std::string& _key);
  void Clear() { m_entries.clear(); }
  void Run();

 private:
  struct Entry {
    std::string key;
    float period;
    Action<float> update;  // one of the two
    Action<> whenOver;
    float gone = 0;
  };
  void Add(Entry _entry);
  std::vector<std::shared_ptr<Entry>> m_entries;
};
