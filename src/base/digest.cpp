#include "base/digest.hpp"

#include <openssl/evp.h>

#include <stdexcept>

namespace {
std::string Digest(std::string_view _bytes, const EVP_MD* _kind) {
  unsigned char digest[EVP_MAX_MD_SIZE];
  unsigned length = 0;
  if (!EVP_Digest(_bytes.data(), _bytes.size(), digest, &length, _kind, nullptr)) throw std::runtime_error("no digest of this kind");
  return ToHex({reinterpret_cast<const char*>(digest), length});
}
}

std::string Md5(std::string_view _bytes) { return Digest(_bytes, EVP_md5()); }
std::string Sha256(std::string_view _bytes) { return Digest(_bytes, EVP_sha256()); }

std::string ToHex(std::string_view _bytes) {
  std::string digits;
  for (char byte : _bytes) digits += {"0123456789abcdef"[static_cast<unsigned char>(byte) >> 4], "0123456789abcdef"[byte & 15]};
  return digits;
}
