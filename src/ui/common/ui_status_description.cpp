#include "ui/common/ui_status_description.hpp"

REGISTER(Component, UIStatusDescriptionTextEntity);

void UIStatusDescriptionTextEntity::Initialize(StatusType _status, const std::string& _value, const std::string& _aftValue) {
  m_statusName->SetLocaleKey(StatText::Key(_status));
  m_statusBefore->SetCustomText(_value);
  m_statusAfter->SetCustomText(_aftValue);
  m_statusAfter->SetActive(!_aftValue.empty());
  m_arrow->SetActive(!_aftValue.empty());
}
