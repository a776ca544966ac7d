#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"
#include "growth/currency_data_manager.hpp"
#include "script/target.hpp"
#include "ui/framework/gui_test.hpp"

namespace {
class PurseTest : public GuiTest {
 protected:
  PurseTest() {
    if (!TableManager::IsInitialized()) TableManager::Initialize(ShippedTables());
  }
  ~PurseTest() override { SingletonData<>::ReleaseSingletons(); }
};

TEST_F(PurseTest, WhatIsSpentWhileItIsStillCountedIsGone) {
  CurrencyDataManager& purse = CurrencyDataManager::Instance();
  purse.SetCurrency(CurrencyType::MagicCrystal, 100);
  Layouts::Get().Add("PurseOfTest", R"(<node><use piece="Purse" m_eCurrencyType="MagicCrystal"/></node>)");
  const Node& view = Layouts::Get().Make("PurseOfTest", Gui().GetCanvas(GuiLayer::Layer3).GetNode());
  EXPECT_EQ(WordsOf(view), "100");
  purse.SetCurrency(CurrencyType::MagicCrystal, 300);
  purse.SetCurrency(CurrencyType::MagicCrystal, 100);
  RunFrames(60);
  EXPECT_EQ(WordsOf(view), "100");
  purse.SetCurrency(CurrencyType::MagicCrystal, 300);
  RunFrames(60);
  EXPECT_EQ(WordsOf(view), "300");
}

// A purse that is too small for all digits would write them over its icon.
TEST_F(PurseTest, DigitsWithoutRoomGetAUnit) {
  CurrencyDataManager::Instance().SetCurrency(CurrencyType::MagicCrystal, 987654321);
  Layouts::Get().Add("PursesOfTest", R"(<node><use piece="Purse" at="0 0 160 34" m_eCurrencyType="MagicCrystal"/>
      <use piece="Purse" at="0 0 100 34" m_eCurrencyType="MagicCrystal"/></node>)");
  const Node& purses = Layouts::Get().Make("PursesOfTest", Gui().GetCanvas(GuiLayer::Layer3).GetNode());
  EXPECT_EQ(WordsOf(purses.Child(0)), "987,654,321");
  EXPECT_EQ(WordsOf(purses.Child(1)), "987.65B");
}
}
