#include "server/network.hpp"

#include "base/numbers.hpp"

#include <arpa/inet.h>

#include <algorithm>

namespace Server {

std::optional<Network::Bytes> Network::Read(const std::string& _address, bool* _isV4) {
  Bytes bytes{};
  const bool isV4 = inet_pton(AF_INET, _address.c_str(), &bytes[12]) == 1;
  if (isV4) bytes[10] = bytes[11] = 0xff;
  if (_isV4) *_isV4 = isV4;
  if (!isV4 && inet_pton(AF_INET6, _address.c_str(), bytes.data()) != 1) return std::nullopt;
  return bytes;
}

std::optional<Network> Network::Parse(const std::string& _text) {
  const size_t slash = std::min(_text.find('/'), _text.size());
  bool isV4 = false;
  const std::optional<Bytes> bytes = Read(_text.substr(0, slash), &isV4);
  const int32_t longest = isV4 ? 32 : 128;
  const std::optional<int32_t> bits = slash == _text.size() ? longest : ParseNumber<int32_t>(_text.substr(slash + 1));
  if (!bytes || !bits || *bits < 0 || *bits > longest) return std::nullopt;
  Network network;
  network.m_bytes = *bytes;
  network.m_bits = 128 - longest + *bits;
  return network;
}

bool Network::Contains(const std::string& _address) const {
  const std::optional<Bytes> bytes = Read(_address);
  if (!bytes) return false;
  for (int bit = 0; bit < m_bits; bit++) {
    const size_t place = static_cast<size_t>(bit / 8);
    if (((*bytes)[place] ^ m_bytes[place]) & (0x80 >> bit % 8)) return false;
  }
  return true;
}

}
