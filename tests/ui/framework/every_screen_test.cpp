#include "balance/index/table_manager.hpp"
#include "balance/shipped_tables.hpp"
#include "ui/framework/gui_test.hpp"

// Both grow by themselves with every class and layout.
namespace {
class EveryScreen : public GuiTest {
 protected:
  EveryScreen() {
    if (!TableManager::IsInitialized()) TableManager::Initialize(ShippedTables());
  }
};

using Classes = std::vector<std::string>;

// A method that nobody has is only a fault where all classes above the button exist.
void CheckClicks(const NodeLayout& _node, Classes _above, std::string& _faults) {
  _above.insert(_above.end(), _node.classes.begin(), _node.classes.end());
  for (const auto& [name, value] : _node.constants) {
    if (name != "click" && name != "submit") continue;
    const std::string method = value.substr(0, value.find('('));
    const bool isThere = std::ranges::any_of(_above, [&](const std::string& _class) {
      const std::unique_ptr<Component> component = Registry<Component>::Make(_class);
      return !component || component->FindMethod(method);
    });
    if (!isThere) _faults += " " + method;
  }
  for (const NodeLayout& child : _node.children) CheckClicks(child, _above, _faults);
}

TEST_F(EveryScreen, HasTheMethodsThatItsButtonsCall) {
  for (const std::string& name : Layouts::Get().Names()) {
    const NodeLayout* layout = Layouts::Get().Find(name);
    ASSERT_TRUE(layout) << name;
    std::string faults;
    if (layout->classes.size() > 1) CheckClicks(*layout, {}, faults);  // others are parts of a screen that has the methods
    EXPECT_EQ(faults, "") << name;
  }
}

TEST_F(EveryScreen, OpensRunsAndCloses) {
  std::string without;
  for (const auto& [name, make] : Registry<Component>::All()) {
    if (!dynamic_cast<GuiBase*>(make().get())) continue;
    if (!Layouts::Get().Find(name)) {
      without += name + " ";
      continue;
    }
    Gui().Show(name, GuiLayer::Layer3);
    RunFrames(3);
    Gui().Hide(name);
    EXPECT_EQ(TakeErrors(), "") << name;
  }
  EXPECT_EQ(without, "FirstScreen KeyOpened KeyScreen OtherScreen ");  // of other tests, which bring their layouts along
}
}
