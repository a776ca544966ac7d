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
}
