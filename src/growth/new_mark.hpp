#pragma once
#include <cstdint>
#include <string>

// Things that the player got since the game began and has not looked at yet. What was seen once is never new again.
class NewMark {
 public:
  NewMark(const char* _kind, int32_t _id);
  void Set();  // just got
  void See();
  bool IsShown() const;

 private:
  std::string m_key;
};
