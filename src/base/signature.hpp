#pragma once
#include <string>
#include <string_view>

// Shows that somebody holds a secret, without telling it: Ed25519. Keys and proofs are hexadecimal digits.
namespace Signature {
inline constexpr size_t ProofLength = 192;

std::string KeyOf(std::string_view _secret);                                 // the public one, by which others know who it is
std::string KeyOfDigest(std::string_view _digest);                           // the same, of the SHA-256 of the secret
std::string Prove(std::string_view _secret, std::string_view _question);     // an answer that holds for this question alone
std::string WhoProved(std::string_view _proof, std::string_view _question);  // the public key; empty: it is no proof
}
