#pragma once
#include <optional>
#include <string>

// An address of the web or of a hub, read as requests read it. Whoever decides by an address what may be sent there asks this, so
// that nobody can write one which looks like another.
struct WebAddress {
  bool isSecure = false;  // https, wss
  std::string host, port, path;

  // Nothing for other schemes, a name and password before the host, blanks and control characters.
  static std::optional<WebAddress> Read(const std::string& _address);

  std::string Server() const;                                // "host", "host:port", "https://host"
  static std::string ServerOf(const std::string& _address);  // empty where there is none
};
