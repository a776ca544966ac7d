#include "engine/ui/dropdown.hpp"

#include "ui/framework/gui_test.hpp"

namespace {
class Dropdowns : public GuiTest {
 protected:
  Dropdowns() {
    Layouts::Get().Add("Choice", R"(<node><scroll at="100 100 300 100"><dropdown at="0 0 200 40" sample="x"/></scroll></node>)");
    dropdown = Layouts::Get().Make("Choice", Gui().GetCanvas(GuiLayer::Layer3).GetNode()).GetInChildren<Dropdown>().at(0);
    dropdown->SetOptions({"Level", "Name", "Grade"});
    RunFrames(1);
  }
  ~Dropdowns() override { Layouts::Get().Forget(); }
  size_t OnLayer() {
    const std::vector<Ref<Node>> all = Gui().GetCanvas(GuiLayer::Layer3).GetNode().Children();
    return static_cast<size_t>(std::ranges::count_if(all, [](const Ref<Node>& _one) { return _one->IsActive(); }));
  }
  Ref<Dropdown> dropdown;
};

TEST_F(Dropdowns, OpenAListOverEverythingAndCloseItAgain) {
  Press({150, 120});
  EXPECT_EQ(OnLayer(), 2u);
  Press({150, 200});  // the second line below the field, outside of what the scroll view shows
  EXPECT_EQ(dropdown->GetValue(), 1);
  EXPECT_EQ(dropdown->GetNode().Get<LocalizeString>()->GetText(), "Name");
  EXPECT_EQ(OnLayer(), 1u);
  Press({150, 120});
  Press({900, 500});  // beside it
  EXPECT_EQ(dropdown->GetValue(), 1);
  Press({150, 120});
  dropdown->GetNode().SetActive(false);
  EXPECT_EQ(OnLayer(), 1u);
}
}
