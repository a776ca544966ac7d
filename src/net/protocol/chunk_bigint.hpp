#pragma once
#include "base/big_integer.hpp"
#include "base/record.hpp"

namespace Share::Define {

// A big number cut to its first eight characters and a power of ten: enough to show and to rank by, and small on the wire.
// In forms "1;12345678" stands for 123,456,780.
struct SChunkBigint : Record {
  RECORD_FIELDS(SChunkBigint, Record, (int32_t, exponent) (int32_t, value));

  SChunkBigint() = default;
  explicit SChunkBigint(const BigInteger& _number);
  BigInteger ToBigInteger() const;  // 0 for an exponent that no number of the game can reach

  static SChunkBigint Parse(std::string_view _text);  // throws BadInput
  std::string Format() const;
  bool operator==(const SChunkBigint& _other) const { return exponent == _other.exponent && value == _other.value; }
};

}  // namespace Share::Define
