#include "ui/options/option_popup.hpp"

REGISTER(Component, OptionCategoryTabButtonBase);
REGISTER(Component, OptionCategoryTabButtonMenuBase);
REGISTER(Component, OptionPopup);

void OptionPopup::Initialize_Linked(const List<int32_t>& _subIndex) {
  Initialize(m_buttonMenuBase->GetLinked(_subIndex, OptionCategoryType::General));
}

void OptionPopup::Initialize(OptionCategoryType _type) {
  m_buttonMenuBase->InitializeTab(_type);
  ShowPage(_type);
}

void OptionPopup::ShowPage(OptionCategoryType _type) {
  m_generalParent->GetNode().SetActive(_type == OptionCategoryType::General);
  m_accountParent->GetNode().SetActive(_type == OptionCategoryType::Account);
  if (_type == OptionCategoryType::General) m_generalParent->Initialize();
  if (_type == OptionCategoryType::Account) m_accountParent->Initialize();
}
