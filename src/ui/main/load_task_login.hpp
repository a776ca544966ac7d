#pragma once
#include "core/load_task.hpp"
#include "net/account_data_manager.hpp"
#include "net/services/platform_sdk_manager.hpp"

// From the title to a loaded account: consent, sign-in, the area, and what the server answers to it. It is over when the
// account is there; whatever stands in the way ends in a box that says what to do.
class LoadTask_Login : public LoadTask {
 public:
  Routine OnTask() override;

 private:
  void AskConsent();
  void SignIn();
  void OnSuccessTokenCallback(std::string _token);
  void StartTokenShow();
  void OnTokenProtocolCallback(const std::optional<AccountDataManager::ShowReply>& _data);
  void OnPressCallback(int32_t _area);
  void OnLogin(const std::optional<AccountDataManager::LoginReply>& _data);

  void LoginProcess_Normal(const Share::Define::ResAccountLogin_Normal& _data);
  void LoginProcess_Ban(const Share::Define::ResAccountLogin_Ban& _data);
  void LoginProcess_Quitting(const Share::Define::ResAccountLogin_Quitting& _data);
  void AskToKeepAccount(const Share::Define::ResAccountLogin_Quitting& _data);
  void SetProcess(bool _hasSucceeded);

  bool m_isProcess = false;  // the step that is waited for is over
  IdProviderType m_providerType = IdProviderType::DEVICE;
  std::string m_token;                                  // signs the player in: never shown or logged
  std::optional<PlatformSdkManager::Push> m_cachePush;  // as answered on this way in
};
