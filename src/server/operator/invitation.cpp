#include "server/operator/invitation.hpp"

#include <arpa/inet.h>
#include <ifaddrs.h>
#include <net/if.h>

#include <memory>

namespace Server {

namespace {

// Of this machine, as others see it.
std::vector<std::string> Addresses() {
  ifaddrs* first = nullptr;
  if (getifaddrs(&first) != 0) return {};
  const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> all(first, &freeifaddrs);
  std::vector<std::string> addresses;
  for (const ifaddrs* each = first; each; each = each->ifa_next) {
    if (!each->ifa_addr || each->ifa_addr->sa_family != AF_INET || (each->ifa_flags & IFF_LOOPBACK) || !(each->ifa_flags & IFF_UP))
      continue;
    char text[INET_ADDRSTRLEN];
    addresses.emplace_back(inet_ntop(AF_INET, &reinterpret_cast<const sockaddr_in*>(each->ifa_addr)->sin_addr, text, sizeof text));
  }
  return addresses;
}

}

std::string Invitation(const Settings& _settings, uint16_t _port) {
  const auto join = [](const std::string& _url) { return "./run --join " + _url; };
  const auto at = [&](const std::string& _host) { return join("http://" + _host + ":" + std::to_string(_port)); };
  if (!_settings.publicurl.empty()) return join(_settings.publicurl);
  const std::string& address = _settings.address;
  if (address.starts_with("127.") || address == "::1")
    return at(address == "::1" ? "[::1]" : address) + "  (only on this computer; --address 0.0.0.0 lets others in)";
  if (address != "0.0.0.0" && address != "::") return at(address.find(':') == address.npos ? address : "[" + address + "]");
  std::string lines;
  for (const std::string& each : Addresses()) lines += (lines.empty() ? "" : "\n") + at(each);
  return lines.empty() ? at("127.0.0.1") : lines;
}

}
