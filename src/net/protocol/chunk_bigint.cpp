#include "net/protocol/chunk_bigint.hpp"

#include "base/errors.hpp"

namespace Share::Define {

namespace {
constexpr size_t KEPT_CHARACTERS = 8;       // a minus sign is one of them
constexpr int32_t HIGHEST_EXPONENT = 5000;  // beyond any number of the game; a larger one would only keep the machine busy
}

SChunkBigint::SChunkBigint(const BigInteger& _number) {
  const std::string text = _number.ToString();
  exponent = static_cast<int32_t>(text.size() - std::min(text.size(), KEPT_CHARACTERS));
  value = std::stoi(text.substr(0, KEPT_CHARACTERS));
}

BigInteger SChunkBigint::ToBigInteger() const {
  if (exponent > HIGHEST_EXPONENT) {
    LogError("A number with " + std::to_string(exponent) + " zeros is taken for 0");
    return 0;
  }
  if (exponent < 0) return exponent < -10 ? BigInteger(0) : value / BigInteger::Pow10(-exponent);
  return value * BigInteger::Pow10(exponent);
}

SChunkBigint SChunkBigint::Parse(std::string_view _text) {
  const size_t middle = _text.find(';');
  if (middle != _text.npos) {
    const auto exponent = FromText<int32_t>(_text.substr(0, middle));
    const auto value = FromText<int32_t>(_text.substr(middle + 1));
    SChunkBigint number;
    if (exponent && value) {
      number.exponent = *exponent;
      number.value = *value;
      return number;
    }
  }
  throw BadInput("no number of the form exponent;value");
}

std::string SChunkBigint::Format() const { return std::to_string(exponent) + ";" + std::to_string(value); }

}  // namespace Share::Define
