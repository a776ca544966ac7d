#include "net/services/sign_in.hpp"

#include "base/file.hpp"
#include "base/paths.hpp"

#include <unistd.h>

#include <sstream>

namespace {
const char* FileName(LoginType _way) {
  switch (_way) {
    case LoginType::GOOGLE: return "letter";
    case LoginType::APPLE: return "key";
    default: return "guest";
  }
}

std::string NewSecret() {
  unsigned char bytes[16];
  if (getentropy(bytes, sizeof bytes) != 0) throw FileError("this computer gives no random numbers");
  std::string text;
  for (const unsigned char byte : bytes)
    for (const int half : {byte >> 4, byte & 15}) text += "0123456789abcdef"[half];
  return text;
}
}

SignIn::SignIn(LoginType _way) : m_file(Paths::Data() / "sign-in" / FileName(_way)) {}

std::string SignIn::ServerName(const std::string& _address) {
  const size_t scheme = _address.find("://");
  std::string host = _address.substr(scheme == _address.npos ? 0 : scheme + 3);
  host = host.substr(0, host.find('/'));
  for (const char* own : {"127.0.0.1", "localhost", "[::1]"})
    if (host == own || host.starts_with(std::string(own) + ":")) return "own";
  return host;
}

SignIn::Secrets SignIn::Read() const {
  Secrets secrets;
  std::istringstream lines(ReadFileIfThere(m_file).value_or(""));
  for (std::string server, secret; lines >> server >> secret;) secrets.emplace(server, secret);
  return secrets;
}
void SignIn::Write(const Secrets& _secrets) const {
  std::string text;
  for (const auto& [server, secret] : _secrets) text += server + " " + secret + "\n";
  WriteFile(m_file, text);
}

std::string SignIn::Find(const std::string& _server) const {
  const Secrets secrets = Read();
  const auto found = secrets.find(_server);
  return found == secrets.end() ? "" : found->second;
}

std::string SignIn::FindOrMake(const std::string& _server) {
  const FileLock lock(m_file.string() + ".lock");  // two games that start at once are the same player
  Secrets secrets = Read();
  std::string& secret = secrets[_server];
  if (!secret.empty()) return secret;
  secret = NewSecret();
  Write(secrets);
  return secret;
}

bool SignIn::TakeOver(const SignIn& _other) {
  const FileLock lock(m_file.string() + ".lock");
  if (!Read().empty()) return false;
  Write(_other.Read());
  return true;
}
