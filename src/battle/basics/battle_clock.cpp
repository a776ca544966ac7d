/*
 * Moves its entries on by one fixed DeltaTime per Run and calls those whose period is full.
 * Updates and timers share one list, and whether update is set decides if an entry repeats or
 * ends.
 */
#include "battle/basics/battle_clock.hpp"

#include "base/utils_battle.hpp"
#include "battle/basics/constants_battle.hpp"

void BattleClock::AddUpdate(const std::string& _key, float _rate, Action<float> _action) {
  // A rate becomes a period with three decimals: 30 times a second gives 0.033 seconds.
  Add({_key, UtilsBattle::RoundDotThree(1 / _rate), std::move(_action), {}});
}
void BattleClock::AddTimer(const std::string& _key, float _seconds, Action<> _whenOver) { Add({_key, _seconds, {}, std::move(_whenOver)}); }

void BattleClock::Add(Entry _entry) {
  Remove(_entry.key);
  m_entries.push_back(std::make_shared<Entry>(std::move(_entry)));
}
void BattleClock::Remove(const std::string& _key) {
  std::erase_if(m_entries, [&](const auto& _entry) { return _entry->key == _key; });
}

void BattleClock::Run() {
  // Callbacks may add or remove entries, so the loop walks a copy, whose shared pointers also keep
  // a removed entry alive. New entries wait for the next Run.
  for (const std::shared_ptr<Entry>& entry : std::vector(m_entries)) {
    if (!std::ranges::count(m_entries, entry)) continue;  // another one has ended it
    entry->gone += ConstantsBattle::DeltaTime;
    if (entry->gone < entry->period) continue;
    // The remainder counts towards the next period, so an update does not drift. It fires at most
    // once per Run.
    entry->gone -= entry->period;
    if (entry->update) {
      entry->update(entry->period);
    } else {
      std::erase(m_entries, entry);
      entry->whenOver();
    }
  }
}
