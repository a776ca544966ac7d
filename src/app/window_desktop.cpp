#include "app/window_desktop.hpp"

#include "app/start_program.hpp"
#include "base/errors.hpp"

void WindowDesktop::OpenPage(const std::string& _address) {
  if (!StartProgram({"xdg-open", _address})) LogInfo("this desktop opens no pages: " + _address);
}

void WindowDesktop::ShowNotice(const std::string& _title, const std::string& _text) {
  if (!StartProgram({"notify-send", "--app-name=WICKWARDEN", "--", _title, _text})) LogInfo("this desktop shows no notices");
}
