/*
 * Accepts an address with http or https before "://", something behind it, and no blank or control
 * character anywhere.
 */
#include "base/web_page.hpp"

#include "base/type_info.hpp"

bool IsWebPage(const std::string& _address) {
  const size_t end = _address.find("://");
  if (end == _address.npos || end + 3 == _address.size()) return false;
  const std::string scheme = _address.substr(0, end);
  if (!EqualInAnyCase(scheme, "http") && !EqualInAnyCase(scheme, "https")) return false;
  // Unsigned, so that bytes from 0x80 up are not taken for negative ones.
  for (const unsigned char letter : _address)
    if (letter <= ' ' || letter == 127) return false;
  return true;
}
