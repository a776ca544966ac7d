#pragma once
#include "balance/enums.hpp"
#include "base/event.hpp"

// Which events have something for the player just now: those get an icon on the main screen. A feature enters its kind with one
// line beside its manager; the id is that of a single event, where there are several of a kind:
//   RUNNING_EVENT(SurpriseShop, [](int32_t) { return !SurpriseShopManager::Instance().Opens().empty(); });
namespace RunningEvents {
using EventType = TableData::Event::EventType;
using IsRunning = bool (*)(int32_t id);

inline Event<> OnChangeEvent;  // one begins or ends: raise it, or the icon follows within a minute

bool Add(EventType _type, IsRunning _isRunning);
IsRunning Find(EventType _type);  // null for a kind that nobody has entered
}

#define RUNNING_EVENT(Type, function) \
  [[maybe_unused]] static const bool Type##IsEntered = RunningEvents::Add(RunningEvents::EventType::Type, function)
