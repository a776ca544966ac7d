#pragma once
#include "base/record.hpp"

#include <filesystem>

ENUM(LoginType, (NONE, 0) (GOOGLE, 1) (APPLE, 8) (GUEST, 9));  // shown as none, letter, key and guest

// One way into the game: a file that only its owner can read, with a secret for each server. Whoever has the file is the
// player, so it can be taken along to another computer.
class SignIn {
 public:
  explicit SignIn(LoginType _way);
  const std::filesystem::path& File() const { return m_file; }

  std::string Find(const std::string& _server) const;  // empty where this way never led
  std::string FindOrMake(const std::string& _server);  // throws FileError where it cannot be kept
  bool TakeOver(const SignIn& _other);                 // false when this way leads somewhere already; throws FileError

  // Secrets must not be told to another server than their own. The one beside the game has another port each time.
  static std::string ServerName(const std::string& _address);

 private:
  using Secrets = std::map<std::string, std::string>;  // by server
  Secrets Read() const;
  void Write(const Secrets& _secrets) const;

  std::filesystem::path m_file;
};
