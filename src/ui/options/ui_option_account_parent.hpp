#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/input_field.hpp"
#include "engine/ui/toggle.hpp"
#include "net/services/platform_sdk_manager.hpp"

// Who is playing, and everything that belongs to the account.
class UIOptionAccountParent : public Component {
 public:
  void Initialize();

 private:
  void OnEnabled() override;
  void InitializeInformation();
  void InitializeAuth();
  void InitializeAlarm();
  void OnLink(LinkResult _result);
  void OnAlarm(bool);

  void OnClickNickname();
  void OnClickCopy();
  void OnClickServerChange();
  void OnClickAuth();
  void OnClickLogout();
  void OnClick_Language();
  void OnClick_Customer();
  void OnClick_Credit() {}  // the tooltip of the button tells
  void OnClick_Coupon();
  void OnClick_Terms();
  void OnClick_Delete();

  FIELDS(UIOptionAccountParent, Component, (Ref<LocalizeString>, m_nickname) (Ref<LocalizeString>, m_uid) (Ref<LocalizeString>, m_areaName)
    (Ref<LocalizeString>, m_authEmail) (Ref<LocalizeString>, m_version) (Ref<Node>, m_noAuthParent) (Ref<Node>, m_authParent) (Ref<Node>, m_authButton)
    (Ref<AtlasImage>, m_authIcon) (Ref<Node>, m_couponParent) (Ref<Node>, m_customerButton) (Ref<Node>, m_termsButton) (Ref<InputField>, m_couponField) (List<Ref<Toggle>>, m_alarmToggles));
  METHODS((OnClickNickname) (OnClickCopy) (OnClickServerChange) (OnClickAuth) (OnClickLogout) (OnClick_Language) (OnClick_Customer) (OnClick_Credit)
    (OnClick_Coupon) (OnClick_Terms) (OnClick_Delete));
};
