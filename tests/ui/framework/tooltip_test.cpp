#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"
#include "ui/framework/gui_test.hpp"
#include "ui/framework/helper_tooltip.hpp"
#include "ui/framework/tooltip_target_ui.hpp"

namespace {
class TooltipTest : public GuiTest {
 protected:
  TooltipTest() {
    const std::string icon =
        R"(<image class="TooltipData_TitleDescription TooltipTargetUI" touch="true" kTitle="title" kDesc="words" at=")";
    Layouts::Get().Add("TestIcons", R"(<node at="0 0 1280 720">)" + icon + R"(100 100 50 50"/>)" + icon + R"(1200 650 50 50"/></node>)");
    icons = &Layouts::Get().Make("TestIcons", Gui().GetCanvas(GuiLayer::Layer3).GetNode());
    RunFrames(1);
  }
  ~TooltipTest() override { Layouts::Get().Forget(); }

  Ref<TooltipUIBase> Shown() {
    const auto views = Gui().GetCanvas(GuiLayer::Layer5).GetNode().GetInChildren<TooltipUIBase>();
    EXPECT_LE(views.size(), 1u);
    return views.empty() ? Ref<TooltipUIBase>() : views[0];
  }
  Vector2 Corner() { return Shown()->GetNode().Get<Element>()->ToWindow() * Vector2{0, 0}; }

  Ref<Node> icons;
};

TEST_F(TooltipTest, OpensBesideThePressWhereThereIsRoom) {
  Press({110, 120});
  EXPECT_EQ(Corner(), (Vector2{110, 120}));
  Press({1210, 690});
  const Vector2 size = Shown()->GetNode().Get<Element>()->GetSize();
  EXPECT_EQ(Corner(), (Vector2{1210 - size.x, 690 - size.y}));
  GuiManager::sizeWithoutWindow = {2560, 1440};
  RunFrames(2);
  EXPECT_FALSE(Shown()) << "its icon lies elsewhere now";
  Press({2420, 1380});
  EXPECT_EQ(Corner(), (Vector2{2420, 1380} - size * 2));
  GuiManager::sizeWithoutWindow = {1280, 720};
}

TEST_F(TooltipTest, GoesWithTheNextPressElsewhereOrItsIcon) {
  Press({110, 120});
  Press({115, 125});
  EXPECT_TRUE(Shown()) << "pressed itself";
  Press({700, 600});
  RunFrames(1);
  EXPECT_FALSE(Shown());
  Press({110, 120});
  EXPECT_TRUE(Shown());
  icons->SetActive(false);
  EXPECT_FALSE(Shown());
}

TEST_F(TooltipTest, ExplainsRewards) {
  TableManager::Initialize(ShippedTables());
  auto& data = Gui().GetNode().AddChild("data").Add<TooltipData_TitleDescription>();
  const auto text = [&] { return data.GetTitle() + "|" + data.GetDescription(); };
  for (int32_t type = 1; type < static_cast<int32_t>(WealthType::End); type++) {
    const auto wealth = static_cast<WealthType>(type);
    const bool isExplained = wealth != WealthType::Item && wealth != WealthType::Event && wealth != WealthType::ManaStone;
    data.SetData("", "");
    for (int32_t id = 1; id < 2000 && text() == "|"; id++) Helper_Tooltip::SetTooltip(data, wealth, id);
    EXPECT_EQ(text() != "|", isExplained) << ToText(wealth);
  }
  Helper_Tooltip::SetTooltip(data, WealthType::Currency, static_cast<int32_t>(CurrencyType::Gold));
  EXPECT_TRUE(text().starts_with("Gold|"));
  const std::string before = text();
  Helper_Tooltip::SetTooltip(data, ProficiencyType::None, 1);
  EXPECT_EQ(text(), before);
}
}
