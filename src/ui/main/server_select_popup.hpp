#pragma once
#include "base/action.hpp"
#include "engine/ui/input_field.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/template.hpp"
#include "ui/framework/gui_base.hpp"

// One server that a developer may choose.
class ServerSelectEntity : public Component {
 public:
  void Initialize(const std::string& _name, const std::string& _address, Action<std::string> _onClick);

 private:
  void OnClick() { m_onClickCallback(m_strAddress); }

  std::string m_strAddress;
  Action<std::string> m_onClickCallback;

  FIELDS(ServerSelectEntity, Component, (Ref<LocalizeString>, m_context));
  METHODS((OnClick));
};

// For developers: which server, and as whom. The list is a file of theirs, NetworkAddressList.txt beside the settings.
class ServerSelectPopup : public GuiBase {
 public:
  void Initialize(Action<> _onPick);
  void OnExit() override;

 private:
  void OnPick(std::string _address);
  void OnFinish() override;

  Action<> m_onPick;
  std::vector<Ref<ServerSelectEntity>> m_liSelectList;

  FIELDS(ServerSelectPopup, GuiBase, (Ref<InputField>, m_inputGuestID) (Ref<Template>, m_selectEntity) (Ref<Node>, m_listParent));
  METHODS((OnExit));
};
