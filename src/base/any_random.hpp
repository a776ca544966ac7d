#pragma once
#include <cstdint>
#include <random>
#include <string>

// Chance for looks, sounds and whatever nobody reckons again. Never inside the rules of a battle: those use BattleRandom.
class AnyRandom {
 public:
  AnyRandom() : m_engine(std::random_device()()) {}
  explicit AnyRandom(uint64_t _seed) : m_engine(_seed) {}

  int32_t Range(int32_t _min, int32_t _max) { return std::uniform_int_distribution(_min, _max)(m_engine); }  // both included
  float Range(float _min, float _max) { return std::uniform_real_distribution(_min, _max)(m_engine); }

  static AnyRandom& Shared() {  // of the one thread of game logic; the headless driver seeds it, so that its runs are alike
    static AnyRandom random;
    return random;
  }

 private:
  std::mt19937_64 m_engine;
};

// Hexadecimal digits that nobody can guess: for whatever serves as a key.
std::string SecretDigits(size_t _count);
