#pragma once
#include <utility>

// How game logic reaches up to what only the client has. It calls Screens::Get().Open(…) and the like; without a client
// nothing happens, which is what lets tests, fast fights and the command line run the same logic. The client puts its own
// object in place with Use, which returns the one before.
template <class Interface>
class Reach {
 public:
  static Interface& Get() { return s_used ? *s_used : Nothing(); }
  static Interface* Use(Interface* _used) { return std::exchange(s_used, _used); }

 private:
  static Interface& Nothing() {
    static Interface nothing;
    return nothing;
  }
  static inline Interface* s_used = nullptr;
};
