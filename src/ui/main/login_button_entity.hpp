#pragma once
#include "engine/scene/component.hpp"
#include "net/services/platform_sdk_manager.hpp"

// One way to sign in, or to link the account to.
class LoginButtonEntity : public Component {
 private:
  void OnClick();
  void Login();
  void Link();

  FIELDS(LoginButtonEntity, Component, (LoginType, m_loginType, LoginType::GOOGLE) (bool, m_isLink));
  METHODS((OnClick));
};
