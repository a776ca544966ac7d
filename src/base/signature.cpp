#include "base/signature.hpp"

#include "base/digest.hpp"
#include "base/errors.hpp"

#include <openssl/evp.h>

#include <charconv>

namespace {
constexpr size_t KeyBytes = 32, SignatureBytes = 64;
static_assert(Signature::ProofLength == 2 * (KeyBytes + SignatureBytes));

struct Free {
  void operator()(EVP_PKEY* _key) const { EVP_PKEY_free(_key); }
  void operator()(EVP_MD_CTX* _context) const { EVP_MD_CTX_free(_context); }
};
using Key = std::unique_ptr<EVP_PKEY, Free>;
using Context = std::unique_ptr<EVP_MD_CTX, Free>;

const unsigned char* Data(std::string_view _bytes) { return reinterpret_cast<const unsigned char*>(_bytes.data()); }
std::string_view View(const unsigned char* _bytes, size_t _size) { return {reinterpret_cast<const char*>(_bytes), _size}; }

void Need(int _result) {
  if (_result != 1) throw std::runtime_error("this computer cannot sign");
}

// Empty where something else than digits comes up.
std::string FromHex(std::string_view _digits) {
  std::string bytes;
  for (size_t i = 0; i + 2 <= _digits.size(); i += 2) {
    unsigned char byte = 0;
    if (std::from_chars(_digits.data() + i, _digits.data() + i + 2, byte, 16).ptr != _digits.data() + i + 2) return {};
    bytes += static_cast<char>(byte);
  }
  return bytes;
}

Key KeyFromDigest(std::string_view _digest) {
  const std::string seed = FromHex(_digest);
  Need(seed.size() == KeyBytes);
  Key key(EVP_PKEY_new_raw_private_key(EVP_PKEY_ED25519, nullptr, Data(seed), KeyBytes));
  Need(key != nullptr);
  return key;
}
Key KeyFrom(std::string_view _secret) { return KeyFromDigest(Sha256(_secret)); }  // of any length, as it may be typed
std::string PublicDigits(const Key& _key) {
  unsigned char bytes[KeyBytes];
  size_t size = sizeof bytes;
  Need(EVP_PKEY_get_raw_public_key(_key.get(), bytes, &size));
  return ToHex(View(bytes, size));
}
}

std::string Signature::KeyOf(std::string_view _secret) { return PublicDigits(KeyFrom(_secret)); }

std::string Signature::KeyOfDigest(std::string_view _digest) { return PublicDigits(KeyFromDigest(_digest)); }

std::string Signature::Prove(std::string_view _secret, std::string_view _question) {
  const Key key = KeyFrom(_secret);
  const Context context(EVP_MD_CTX_new());
  unsigned char bytes[SignatureBytes];
  size_t size = sizeof bytes;
  Need(EVP_DigestSignInit(context.get(), nullptr, nullptr, nullptr, key.get()));
  Need(EVP_DigestSign(context.get(), bytes, &size, Data(_question), _question.size()));
  return PublicDigits(key) + ToHex(View(bytes, size));
}

std::string Signature::WhoProved(std::string_view _proof, std::string_view _question) {
  const std::string bytes = _proof.size() == ProofLength ? FromHex(_proof) : std::string();
  if (bytes.empty()) return {};
  const Key key(EVP_PKEY_new_raw_public_key(EVP_PKEY_ED25519, nullptr, Data(bytes), KeyBytes));
  const Context context(EVP_MD_CTX_new());
  const bool isSound = key && EVP_DigestVerifyInit(context.get(), nullptr, nullptr, nullptr, key.get()) == 1 &&
                       EVP_DigestVerify(context.get(), Data(bytes) + KeyBytes, SignatureBytes, Data(_question), _question.size()) == 1;
  return isSound ? ToHex(std::string_view(bytes).substr(0, KeyBytes)) : std::string();
}
