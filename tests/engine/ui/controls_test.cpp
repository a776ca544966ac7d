#include "core/sound_notes.hpp"
#include "engine/ui/slider.hpp"
#include "engine/ui/toggle.hpp"
#include "ui/framework/button_base.hpp"
#include "ui/framework/gui_test.hpp"

ENUM(PageType, (First, 0) (Second));
TABS(PageButton, PageButtonMenu, PageType);
REGISTER(Component, PageButton);
REGISTER(Component, PageButtonMenu);

// Counts what its controls say.
class ControlCounter : public Component {
 public:
  std::string trace;
  Ref<Toggle> Choice(size_t _index) const { return m_choices[_index]; }
  Ref<PageButtonMenu> Menu() const { return m_menu; }

 private:
  void OnEnabled() override {
    Listen(m_button->ClickEvent, &ControlCounter::OnClicked);
    Listen(m_slider->ChangeEvent, &ControlCounter::OnSlid);
    Listen(PageButton::OnClickEvent, &ControlCounter::OnPage);
  }
  void OnClicked() { trace += "click "; }
  void OnSlid(float _value) { trace += std::to_string(static_cast<int>(_value * 100 + 0.5f)) + " "; }
  void OnPage(PageType _page) { trace += ToText(_page) + " "; }
  void OnNamed(bool _isRight) { trace += _isRight ? "named " : "wrong "; }
  FIELDS(ControlCounter, Component, (Ref<ExtensionButton>, m_button) (Ref<Slider>, m_slider) (List<Ref<Toggle>>, m_choices) (Ref<PageButtonMenu>, m_menu));
  METHODS((OnNamed));
};
REGISTER(Component, ControlCounter);

namespace {
class Controls : public GuiTest {
 protected:
  Controls() {
    Layouts::Get().Add("Controls", R"xml(<node class="ControlCounter">
      <scroll at="0 0 300 300"><node at="0 0 300 900">
        <button field="m_button" at="0 0 100 40" hold="0.1"><label at="0 0 100 40" literal="Go"/></button>
      </node></scroll>
      <button name="named" at="400 0 100 40" click="OnNamed(true)"/>
      <button name="level" at="600 0 100 40" hold="0.05" upSound="sfx_ui_level_up"/>
      <slider field="m_slider" at="400 100 200 40"/>
      <toggle field="m_choices[]" at="400 200 50 30" group="a" value="1"/>
      <toggle field="m_choices[]" at="460 200 50 30" group="a"/>
      <node field="m_menu" class="PageButtonMenu">
        <tab class="PageButton" field="m_liButton[]" at="400 300 90 40" m_ButtonType="First"/>
        <tab class="PageButton" field="m_liButton[]" at="500 300 90 40" m_ButtonType="Second"/>
      </node>
    </node>)xml");
    counter = Layouts::Get().Make("Controls", Gui().GetCanvas(GuiLayer::Layer3).GetNode()).Get<ControlCounter>();
    RunFrames(1);
  }
  ~Controls() override { Layouts::Get().Forget(); }
  std::string Take() { return std::exchange(counter->trace, {}); }
  void Hold(int _frames) {
    Input::Get().Press(0, {50, 20});
    RunFrames(_frames);
  }
  Ref<ControlCounter> counter;
};

TEST_F(Controls, AShortPressClicksOnceAndALongOneRepeats) {
  Press({50, 20});
  EXPECT_EQ(Take(), "click ");
  Hold(84);  // 1.4 s: at 1.0, 1.1, 1.2 and 1.3
  EXPECT_EQ(Take(), "click click click click ");
  Input::Get().Release(0, {50, 20});
  RunFrames(1);
  EXPECT_EQ(Take(), "");
}

TEST_F(Controls, APressEndsWhereItIsPulledAwayOrItsListScrolls) {
  Hold(70);
  EXPECT_NE(Take(), "");
  Input::Get().Wheel({50, 20}, -1);
  RunFrames(60);
  EXPECT_EQ(Take(), "");
  Input::Get().Release(0, {50, 20});
  Input::Get().Wheel({50, 20}, 1);
  RunFrames(60);
  Pull({50, 20}, {0, -60}, 5);
  EXPECT_EQ(Take(), "");
}

TEST_F(Controls, APressEndsWithoutAClickWhenTheWindowIsOutOfReach) {
  Hold(5);
  Input::Get().LetGo();
  RunFrames(90);
  Input::Get().Release(0, {50, 20});
  RunFrames(1);
  EXPECT_EQ(Take(), "");
  Press({50, 20});
  EXPECT_EQ(Take(), "click ");
}

TEST_F(Controls, ButtonsThatAreOffAndPressesBesideThemDoNothing) {
  Input::Get().Press(0, {50, 20});
  RunFrames(1);
  Input::Get().Release(0, {350, 350});
  RunFrames(1);
  EXPECT_EQ(Take(), "");
  Press({450, 20});
  EXPECT_EQ(Take(), "named ");
}

TEST_F(Controls, EachPressIsHeardOnce) {
  SoundNotes sounds;
  Press({450, 20});
  EXPECT_EQ(sounds.Take(), "SFX sfx_ui_btn 1, ");
  Press({475, 215});
  EXPECT_EQ(sounds.Take(), "SFX sfx_ui_on_off 1, ");
  counter->Choice(0)->AddOnClick(Action<>(counter.Get(), [] { Play(ButtonSound::sfx_ui_buy); }));
  Press({425, 215});
  EXPECT_EQ(sounds.Take(), "SFX sfx_ui_buy 1, ");
}

TEST_F(Controls, AHeldLevelUpClimbsAndDoesNotRattle) {
  SoundNotes sounds;
  Input::Get().Press(0, {650, 20});
  RunFrames(121);
  Input::Get().Release(0, {650, 20});
  const std::string heard = sounds.Take();
  EXPECT_TRUE(heard.starts_with("SFX sfx_ui_level_up_1 1, SFX sfx_ui_level_up_2 1, ")) << heard;
  EXPECT_TRUE(heard.ends_with("SFX sfx_ui_level_up_6 1, SFX sfx_ui_level_up_6 1, ")) << heard;
  EXPECT_LE(std::ranges::count(heard, ','), 11);
}

TEST_F(Controls, SlidersTogglesAndTabsTellWhatWasChosen) {
  Press({450, 120});
  EXPECT_EQ(Take(), "25 ");
  Press({610, 120});  // the outer half of the knob at the end
  EXPECT_EQ(Take(), "100 ");
  Press({480, 210});
  EXPECT_FALSE(counter->Choice(0)->IsOn());
  EXPECT_TRUE(counter->Choice(1)->IsOn());
  counter->Menu()->InitializeTab(PageType::First);
  Press({550, 320});
  EXPECT_EQ(Take(), "Second ");
  EXPECT_TRUE(counter->Menu()->GetButton(PageType::Second)->GetNode().Get<Tab>()->IsSelected());
  EXPECT_FALSE(counter->Menu()->GetButton(PageType::First)->GetNode().Get<Tab>()->IsSelected());
}
}
