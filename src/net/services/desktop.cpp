#include "net/services/desktop.hpp"

#include "base/errors.hpp"
#include "base/type_info.hpp"
#include "core/screens.hpp"

bool IsWebPage(const std::string& _address) {
  const size_t end = _address.find("://");
  if (end == _address.npos || end + 3 == _address.size()) return false;
  const std::string scheme = _address.substr(0, end);
  if (!EqualInAnyCase(scheme, "http") && !EqualInAnyCase(scheme, "https")) return false;
  for (const unsigned char letter : _address)
    if (letter <= ' ' || letter == 127) return false;
  return true;
}

void OpenWebPage(const std::string& _address) {
  if (IsWebPage(_address)) return Desktop::Get().OpenPage(_address);
  if (!_address.empty()) LogInfo("no page of the web, so not opened: " + _address);
  Screens::Get().Toast("ui_common_w_empty", 1);
}
