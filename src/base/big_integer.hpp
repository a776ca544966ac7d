#pragma once
#include "base/type_info.hpp"

#include <compare>
#include <concepts>

// A whole number of any size: attack, health, prices, currencies. Values of up to 126 bits live inside the object, larger
// ones on the heap. Division and remainder cut towards zero, as with built-in integers; dividing by 0 throws.
class BigInteger {
 public:
  BigInteger() = default;
  template <std::integral T>
  BigInteger(T _value) : m_small(_value) {}
  explicit BigInteger(double _value);  // cuts the fraction; throws std::domain_error for infinity and "not a number"
  BigInteger(const BigInteger& _other);
  BigInteger(BigInteger&& _other) noexcept = default;
  BigInteger& operator=(const BigInteger& _other);
  BigInteger& operator=(BigInteger&& _other) noexcept = default;
  ~BigInteger();

  static std::optional<BigInteger> Parse(std::string_view _decimal);  // digits with an optional sign, blanks around them
  static BigInteger Pow10(int32_t _exponent);                         // 1 for an exponent below 1

  std::string ToString() const;
  double ToDouble() const;
  int64_t ToInt64() const;  // the nearest that fits
  int32_t ToInt32() const;
  int Sign() const;
  bool IsZero() const { return Sign() == 0; }

  BigInteger& operator+=(const BigInteger& _other);
  BigInteger& operator-=(const BigInteger& _other);
  BigInteger& operator*=(const BigInteger& _other);
  BigInteger& operator/=(const BigInteger& _other);
  BigInteger& operator%=(const BigInteger& _other);
  friend BigInteger operator+(BigInteger _a, const BigInteger& _b) { return std::move(_a += _b); }
  friend BigInteger operator-(BigInteger _a, const BigInteger& _b) { return std::move(_a -= _b); }
  friend BigInteger operator*(BigInteger _a, const BigInteger& _b) { return std::move(_a *= _b); }
  friend BigInteger operator/(BigInteger _a, const BigInteger& _b) { return std::move(_a /= _b); }
  friend BigInteger operator%(BigInteger _a, const BigInteger& _b) { return std::move(_a %= _b); }
  BigInteger operator-() const { return 0 - *this; }

  friend bool operator==(const BigInteger& _a, const BigInteger& _b) { return Compare(_a, _b) == 0; }
  friend std::strong_ordering operator<=>(const BigInteger& _a, const BigInteger& _b) { return Compare(_a, _b) <=> 0; }

 private:
  __extension__ typedef __int128 Small;
  struct Large;  // hides the library
  struct Free {
    void operator()(Large* _large) const;
  };
  static int Compare(const BigInteger& _a, const BigInteger& _b);
  template <class Function>
  BigInteger& Calculate(const BigInteger& _other, Function _function);
  void Set(Small _value);

  Small m_small = 0;
  std::unique_ptr<Large, Free> m_large;  // only for values that do not fit m_small
};

template <>
struct Describe<BigInteger> {
  static TypeInfo Make();
};
