#include "core/helper_sound.hpp"
#include "entry/option_manager.hpp"
#include "ui/main/menu_entry.hpp"

namespace {

MENU_ENTRY(MainMenu_AppIcon, AppIconPopup);
MENU_ENTRY(MainMenu_Attendance, AttendancePopup);
MENU_ENTRY(MainMenu_CompanionDungeon, CompanionDungeonPopup);
MENU_ENTRY(MainMenu_Constellation, StellaPopup);
MENU_ENTRY(MainMenu_GrowDungeon, GrowDungeonPopup);
MENU_ENTRY(MainMenu_Option, OptionPopup);
MENU_ENTRY(MainMenu_Post, PostPopup);
MENU_ENTRY(MainMenu_Proficiency, ProficiencyPopup);
MENU_ENTRY(MainMenu_PvP, PVPMainPopup);
MENU_ENTRY(MainMenu_Ranking, RankBoardPopup);
MENU_ENTRY(MainMenu_SeasonDungeon, SeasonDungeonPopup);
MENU_ENTRY(MainMenu_Skin, CharacterSkinPopup);
MENU_ENTRY(MainMenu_Stage, StageSelectPopup);

class MainMenu_Boss : public OpensScreen {
 public:
  MainMenu_Boss() : OpensScreen("WorldBossPopup") {}
  void PlayClick() override {}  // he is heard himself
  FIELDS(MainMenu_Boss, OpensScreen);
};
REGISTER(Component, MainMenu_Boss);

class MainMenu_SleepMode : public MainMenuListButton {
  void OnClick() override {
    Helper_Sound::Play_BtnSFX();
    OptionManager::Instance().SetActiveSleepPower(true);
  }
  FIELDS(MainMenu_SleepMode, MainMenuListButton);
};
REGISTER(Component, MainMenu_SleepMode);

class MainMenuCategory_Battle : public MainMenuCategoryButton {
  void OnClickEvent() override { Helper_Sound::Play_ButtonTapSFX(); }
  FIELDS(MainMenuCategory_Battle, MainMenuCategoryButton);
};
REGISTER(Component, MainMenuCategory_Battle);
class MainMenuCategory_General : public MainMenuCategoryButton {
  void OnClickEvent() override { Helper_Sound::Play_ButtonTapSFX(); }
  FIELDS(MainMenuCategory_General, MainMenuCategoryButton);
};
REGISTER(Component, MainMenuCategory_General);

// Categories that open their screen at once.
class OpensCategory : public MainMenuCategoryButton {
 public:
  explicit OpensCategory(const char* _screen) : m_screen(_screen) {}

 protected:
  void OnEnabled() override {
    if (!Registry<Component>::All().contains(m_screen)) GetNode().SetActive(false);
  }
  void OnClickEvent() override {
    Helper_Sound::Play_ButtonTapSFX();
    Screens::Get().Open(m_screen, GuiLayer::Layer3);
  }

 private:
  const char* m_screen;

  FIELDS(OpensCategory, MainMenuCategoryButton);
};
#define MENU_CATEGORY(Class, Screen)    \
  class Class : public OpensCategory {  \
   public:                              \
    Class() : OpensCategory(#Screen) {} \
    FIELDS(Class, OpensCategory);       \
  };                                    \
  REGISTER(Component, Class)
MENU_CATEGORY(MainMenuCategory_Gacha, GachaPopup);
MENU_CATEGORY(MainMenuCategory_Quest, QuestPopup);
MENU_CATEGORY(MainMenuCategory_Shop, ShopPopup);

}
