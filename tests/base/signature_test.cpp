#include "base/signature.hpp"

#include <gtest/gtest.h>

TEST(Signature, ProvesASecretForOneQuestionOnly) {
  const std::string proof = Signature::Prove("secret", "who are you?");
  EXPECT_EQ(proof.size(), Signature::ProofLength);
  EXPECT_EQ(Signature::WhoProved(proof, "who are you?"), Signature::KeyOf("secret"));
  EXPECT_NE(Signature::KeyOf("secret"), Signature::KeyOf("secrets"));
  EXPECT_EQ(Signature::WhoProved(proof, "who are you"), "");
  std::string others = proof;
  others.replace(0, 64, Signature::KeyOf("secrets"));
  for (const std::string& bad : {others, std::string(), proof + "0", proof.substr(2), std::string(192, '0'), std::string(192, 'x')})
    EXPECT_EQ(Signature::WhoProved(bad, "who are you?"), "") << bad;
}
