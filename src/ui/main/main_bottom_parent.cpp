#include "ui/main/main_bottom_parent.hpp"

#include "ui/framework/gui_manager.hpp"

REGISTER(Component, MainBottomButton);
REGISTER(Component, MainBottomParent);

// Links and sleep hide the bar before the growth screen, which then closes unnoticed.
void MainBottomParent::OnEnabled() {
  Listen(GuiManager::OnShowGuiEvent, &MainBottomParent::OnShow);
  Listen(GuiManager::OnHideGuiEvent, &MainBottomParent::OnHide);
  for (const Entry& entry : Entries()) entry.button->SetActive(static_cast<bool>(GuiManager::Instance().Find(entry.screen)));
}

void MainBottomParent::Toggle(const std::string& _screen) {
  GuiManager& screens = GuiManager::Instance();
  if (const Ref<GuiBase> open = screens.Find(_screen)) return open->OnExit();
  for (const Entry& entry : Entries())
    if (screens.Find(entry.screen)) screens.Hide(entry.screen);
  screens.Show(_screen, GuiLayer::Layer3).Initialize_Linked({});
}

void MainBottomParent::OnShow(GuiBase& _screen) {
  const std::array<Entry, 4> entries = Entries();
  const auto isThis = [&](const Entry& _entry) { return _screen.GetTypeName() == _entry.screen; };
  if (std::ranges::none_of(entries, isThis)) return;
  for (const Entry& entry : entries) entry.button->SetActive(isThis(entry));
}

void MainBottomParent::OnHide(GuiBase& _screen) {
  for (const Entry& entry : Entries())
    if (_screen.GetTypeName() == entry.screen) entry.button->SetActive(false);
}
