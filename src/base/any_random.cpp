#include "base/any_random.hpp"

std::string SecretDigits(size_t _count) {
  static std::random_device device;  // the system's source of secrets
  std::string digits;
  while (digits.size() < _count) digits += "0123456789abcdef"[device() % 16];
  return digits;
}
