#include "net/services/desktop.hpp"

#include "base/errors.hpp"
#include "base/web_page.hpp"
#include "core/screens.hpp"

void OpenWebPage(const std::string& _address) {
  if (IsWebPage(_address)) return Desktop::Get().OpenPage(_address);
  if (!_address.empty()) LogInfo("no page of the web, so not opened: " + _address);
  Screens::Get().Toast("ui_common_w_empty", 1);
}
