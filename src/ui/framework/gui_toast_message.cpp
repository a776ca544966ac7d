#include "ui/framework/gui_toast_message.hpp"

REGISTER(Component, GuiToastMessage);

void GuiToastMessage::ShowToast(const std::string& _msg, float _duration) {
  m_context->SetLocaleKey(_msg);
  m_animator->SetTrigger("In");
  m_end.Stop();
  m_end = Start(End(_duration));
}

Routine GuiToastMessage::End(float _duration) {
  co_await Seconds(static_cast<double>(_duration));
  m_animator->SetTrigger("Out");
}
