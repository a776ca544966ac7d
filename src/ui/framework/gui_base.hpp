#pragma once
#include "base/list.hpp"
#include "core/button_sound.hpp"
#include "engine/scene/component.hpp"

// The base of every screen. GuiManager builds a screen from the layout of the same name when it is first shown, and from then
// on only hides and shows it. All of its hooks may stay as they are:
//   first show: OnCreate, OnEnter, [the caller's initialiser], before its first frame OnStart
//   hide: OnFinish, OnLeave         show again: OnEnter, [initialiser]         the back key: OnExit
class GuiBase : public Component {
 public:
  const std::string& GetTypeName() const { return m_typeName; }  // empty until the first show has registered it
  const List<std::string>& GetParameters() const { return m_params; }
  bool IsFinished() const { return m_isFinished; }
  void SetParameter(const std::string& _typeName, const List<std::string>& _params);
  void Finish();

  virtual void OnExit();                                                // also of back and close buttons; hides it
  virtual void OnConfirm();                                             // Enter or Space, while it is in front: its main button
  virtual bool IsInUse() const { return false; }                        // of the main interface: nothing shall cover it now
  virtual void OnExitFront() {}                                         // another screen went away and this one is in front
  virtual void Initialize_Linked(const List<int32_t>& /*subIndex*/) {}  // opened by a link or by game logic, with numbers

 protected:
  virtual void OnCreate() {}
  virtual void OnEnter() {}
  virtual void OnStart() {}
  virtual void OnFinish() {}
  virtual void OnLeave() {}
  virtual void OnDelete() {}

 private:
  void OnCreated() final { OnCreate(); }
  void OnEnabled() final;
  void OnStarted() final;
  void OnDisabled() final;
  void OnDestroyed() final { OnDelete(); }
  void PlayOpenSound() const;

  std::string m_typeName;
  List<std::string> m_params;
  bool m_isFinished = false;

  FIELDS(GuiBase, Component, (ButtonSound, m_openPopupSound) (bool, m_closeSoundOpenSame));
  METHODS((OnExit));
};
