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

  std::string Find(const std::string& _server) const;  // the secret, empty where this way never led

  // What signs the player in: the answer to the server's question, or the secret itself for an older server that asks none. Once a
  // server has asked, it never gets the secret again, and the answer to no question is empty: somebody else may speak in its place.
  std::string FindOrMake(const std::string& _server, const std::string& _question = {});  // throws FileError where it cannot be kept
  void SetProven(const std::string& _server);                                             // the server that asked knows the player

  // Adds what this way lacks. False when it leads to somebody else on this server; throws FileError.
  bool TakeOver(const SignIn& _other, const std::string& _server);

  // Secrets must not be told to another server than their own, nor on an open line if they were made on a secured one. The server
  // beside the game has another port each time. Empty for an address that leads to none.
  static std::string ServerName(const std::string& _address);
  static constexpr const char* Own = "own";

 private:
  struct Secret {
    std::string text;
    bool isProven = false;  // the server asks for a proof
  };
  using Secrets = std::map<std::string, Secret>;  // by server
  static Secrets::iterator FindIn(Secrets& _secrets, const std::string& _server);
  static std::string Answer(const Secret& _secret, const std::string& _question);
  Secrets Read() const;
  void Write(const Secrets& _secrets) const;

  std::filesystem::path m_file;
};
