#pragma once
#include "core/helper_sound.hpp"
#include "core/screens.hpp"
#include "ui/main/main_menu.hpp"

// An entry of the menu that opens a screen. Without one it is not to be seen.
class OpensScreen : public MainMenuListButton {
 public:
  explicit OpensScreen(const char* _screen) : m_screen(_screen) {}

 protected:
  void OnEnabled() override {
    if (!Registry<Component>::All().contains(m_screen)) GetNode().SetActive(false);
  }
  void OnClick() override {
    PlayClick();
    Screens::Get().Open(m_screen, GuiLayer::Layer3);
  }
  virtual void PlayClick() { Helper_Sound::Play_BtnSFX(); }

 private:
  const char* m_screen;

  FIELDS(OpensScreen, MainMenuListButton);
};

// One line for each, with the names that its layout and its screen have.
#define MENU_ENTRY(Class, Screen)     \
  class Class : public OpensScreen {  \
   public:                            \
    Class() : OpensScreen(#Screen) {} \
    FIELDS(Class, OpensScreen);       \
  };                                  \
  REGISTER(Component, Class)
