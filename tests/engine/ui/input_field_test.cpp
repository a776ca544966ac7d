#include "engine/ui/input_field.hpp"

#include "ui/framework/gui_test.hpp"

namespace {
class Listener : public Object {
 public:
  void OnSubmit(const std::string& _text) { submitted += _text + ";"; }
  std::string submitted;
};

class InputFieldTest : public GuiTest {
 protected:
  InputFieldTest() {
    Layouts::Get().Add("TestField", R"(<node><input at="100 100 200 50" limit="12"/></node>)");
    Node& node = Layouts::Get().Make("TestField", Gui().GetCanvas(GuiLayer::Layer3).GetNode());
    field = node.GetInChildren<InputField>().at(0);
    field->SubmitEvent.Add(&listener, &Listener::OnSubmit);
    RunFrames(1);
  }
  ~InputFieldTest() override { Layouts::Get().Forget(); }
  void Strike(Key _key, bool _isShift = false) { Input::Get().Strike({_key, false, _isShift}); }

  Ref<InputField> field;
  Listener listener;
};

TEST_F(InputFieldTest, WritesWhereItWasPressed) {
  Press({290, 125});
  Input::Get().Type("lamp");
  RunFrames(1);
  Press({101, 125});
  Input::Get().Type("a ");
  Strike(Key::End, true);
  Input::Get().Compose("ㅎ");
  Strike(Key::Backspace);
  Input::Get().Compose("");
  Input::Get().Type("한");
  RunFrames(1);
  EXPECT_EQ(field->GetText(), "a 한");
  Press({600, 600});
  RunFrames(1);
  EXPECT_FALSE(field->IsFocused());
  EXPECT_EQ(listener.submitted, "");
  Press({101, 125});
  Strike(Key::Enter);
  RunFrames(1);
  EXPECT_FALSE(field->IsFocused());
  EXPECT_EQ(listener.submitted, "a 한;");
}

TEST_F(InputFieldTest, HandsTheKeyboardToTheNextOne) {
  Layouts::Get().Add("OtherField", R"(<node><input at="100 200 200 50"/></node>)");
  Node& node = Layouts::Get().Make("OtherField", Gui().GetCanvas(GuiLayer::Layer3).GetNode());
  Press({200, 125});
  Press({200, 225});
  RunFrames(1);
  EXPECT_FALSE(field->IsFocused());
  EXPECT_TRUE(node.GetInChildren<InputField>().at(0)->IsFocused());
  EXPECT_TRUE(Input::Get().isWriting);  // else the window hands out no letters
}
}
