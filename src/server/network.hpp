#pragma once
#include <array>
#include <cstdint>
#include <optional>
#include <string>

namespace Server {

// One address or a whole network, "172.17.0.0/16" or "fd00::/8".
class Network {
 public:
  static std::optional<Network> Parse(const std::string& _text);
  bool Contains(const std::string& _address) const;

 private:
  using Bytes = std::array<uint8_t, 16>;  // IPv4 as the end of IPv6
  static std::optional<Bytes> Read(const std::string& _address, bool* _isV4 = nullptr);
  Bytes m_bytes{};
  int m_bits = 0;
};

}
