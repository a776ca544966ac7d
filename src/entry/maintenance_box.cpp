#include "entry/maintenance_box.hpp"

#include "base/markup.hpp"
#include "core/game_manager.hpp"
#include "core/screens.hpp"
#include "engine/assets/date_text.hpp"
#include "engine/assets/localize_manager.hpp"
#include "net/services/desktop.hpp"

namespace {
// The operator writes it as it is to be read, or names a text behind the last "#".
std::string Reason(const std::string& _message) {
  const LocalizeManager& texts = LocalizeManager::Instance();
  if (_message.empty()) return texts.GetLocalizeStr("ui_common_s_maintenance");
  const size_t mark = _message.rfind('#');
  return mark == _message.npos ? LiteralNotice(_message) : texts.GetLocalizeStr(_message.substr(mark + 1));
}
}

void ShowMaintenance(const Share::Define::SMaintenance& _maintenance) {
  const auto leave = [address = _maintenance.url] {
    if (!address.empty()) OpenWebPage(address);
    GameManager::OnExitGame();
  };
  Screens::Get().Ask({.text = "ui_common_s_login_maintenance_desc",
                      .textArguments = {Reason(_maintenance.msg), DateText(_maintenance.endtime)},
                      .onConfirm = leave,
                      .closesOutside = false});
}
