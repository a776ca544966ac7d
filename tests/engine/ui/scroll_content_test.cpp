#include "engine/ui/scroll_content.hpp"

#include "ui/framework/gui_test.hpp"

class NumberRow : public Component {
 public:
  int32_t number = -1;
  FIELDS(NumberRow, Component);
};
REGISTER_ITEM(NumberRow);

class NumberList : public Component {
 public:
  ScrollContentOf<NumberRow>& List() { return *m_list; }
  std::vector<int32_t> Take() { return std::exchange(m_filled, {}); }

 private:
  void OnEnabled() override { Listen(m_list->eventItemUpdate, &NumberList::OnItem); }
  void OnItem(int32_t _index, NumberRow& _row) {
    _row.number = _index;
    m_filled.push_back(_index);
  }
  std::vector<int32_t> m_filled;
  FIELDS(NumberList, Component, (Ref<ScrollContentOf<NumberRow>>, m_list));
};
REGISTER(Component, NumberList);

namespace {
class Lists : public GuiTest {
 protected:
  Lists() {
    Layouts::Get().Add("NumberRow", "<node class=\"NumberRow\" at=\"0 0 200 93\"/>");
    Layouts::Get().Add("NumberList", "<node class=\"NumberList\"><list field=\"m_list\" item=\"NumberRow\" at=\"40 60 200 350\"/></node>");
    Layouts::Get().Add(
        "NumberGrid",
        "<node class=\"NumberList\"><list field=\"m_list\" item=\"NumberRow\" lines=\"3\" axis=\"x\" at=\"0 0 500 300\"/></node>");
  }
  ~Lists() override { Layouts::Get().Forget(); }
  NumberList& Make(const char* _layout) {
    NumberList& list = *Layouts::Get().Make(_layout, Gui().GetCanvas(GuiLayer::Layer3).GetNode()).Get<NumberList>();
    RunFrames(1);
    return list;
  }
  static std::vector<int32_t> Seen(NumberList& _list) {  // top to bottom
    std::map<float, int32_t> rows;
    for (const Ref<NumberRow>& row : _list.List().GetNode().GetInChildren<NumberRow>())
      rows[row->GetNode().Get<Element>()->GetArea().y] = row->number;
    std::vector<int32_t> seen;
    for (const auto& [y, number] : rows)
      if (y > -93 && y < 350) seen.push_back(number);
    return seen;
  }
  using Numbers = std::vector<int32_t>;
};

TEST_F(Lists, ShowTenThousandEntriesWithADozenItems) {
  NumberList& list = Make("NumberList");
  list.List().TryListUpdate(10000);
  EXPECT_EQ(Seen(list), (Numbers{0, 1, 2, 3}));
  list.Take();
  list.List().ScrollTo({0, 100});  // one row: only the one that comes into reach is filled
  EXPECT_LE(list.Take().size(), 1u);
  EXPECT_EQ(Seen(list), (Numbers{1, 2, 3, 4}));
  for (float y = 0; y < 900000; y += 777) {
    list.List().ScrollTo({0, y});
    const Numbers seen = Seen(list);
    ASSERT_EQ(seen.front(), static_cast<int32_t>((y + 7) / 100)) << y;
    ASSERT_EQ(seen.back() - seen.front() + 1, static_cast<int32_t>(seen.size())) << y;
  }
  EXPECT_LE(list.List().GetNode().ChildCount(), 12u);
  list.List().SelectedItemIndex(9999);
  EXPECT_EQ(Seen(list).back(), 9999);
  EXPECT_EQ(list.List().GetInstance(9999)->number, 9999);
  EXPECT_FALSE(list.List().GetInstance(5));
}

TEST_F(Lists, StayWhereTheyAreUntilTheirNumberOfEntriesChanges) {
  NumberList& list = Make("NumberList");
  list.List().TryListUpdate(50);
  list.List().ScrollTo({0, 1000});
  list.List().TryListUpdate(50);
  EXPECT_EQ(Seen(list).front(), 10);
  list.List().TryListUpdate(60);
  EXPECT_EQ(Seen(list).front(), 0);
}

TEST_F(Lists, FollowTheFingerRunOnAndComeBackFromBeyondTheirEnd) {
  NumberList& list = Make("NumberList");
  list.List().TryListUpdate(100);
  Pull({100, 300}, {0, -200}, 10);
  const float atRelease = list.List().GetScroll().y;
  EXPECT_NEAR(atRelease, 200, 1);
  RunFrames(10);
  EXPECT_GT(list.List().GetScroll().y, atRelease + 50);
  RunFrames(600);
  const float rest = list.List().GetScroll().y;
  RunFrames(10);
  EXPECT_EQ(list.List().GetScroll().y, rest);
  list.List().ScrollTo({0, 0});
  Pull({100, 100}, {0, 200}, 10);
  EXPECT_LT(list.List().GetScroll().y, -50);
  RunFrames(120);
  EXPECT_EQ(list.List().GetScroll().y, 0);
  Input::Get().Wheel({100, 100}, -3);
  RunFrames(120);
  EXPECT_NEAR(list.List().GetScroll().y, 270, 1);
}

TEST_F(Lists, LeaveAHeldItemWithItsEntryWhenAllIsFilledAnew) {
  NumberList& list = Make("NumberList");
  list.List().TryListUpdate(7);
  const Ref<Node> held = list.List().GetInstanceObject(1);
  list.Take();
  list.List().TryListUpdate(7);
  EXPECT_EQ(list.List().GetInstanceObject(1).Get(), held.Get());
  EXPECT_GE(list.Take().size(), 4u);
  EXPECT_EQ(Seen(list), (Numbers{0, 1, 2, 3}));
}

TEST_F(Lists, FillWhatChangedAndWaitWhileNobodySeesThem) {
  NumberList& list = Make("NumberGrid");
  list.List().TryListUpdate(7);
  EXPECT_EQ(list.Take(), (Numbers{0, 1, 2, 3, 4, 5, 6}));
  list.List().TryItemUpdate(3);
  EXPECT_EQ(list.Take(), (Numbers{3}));
  list.List().GetNode().SetActive(false);
  list.List().TryListUpdate(2);
  EXPECT_EQ(list.Take(), Numbers());
  list.List().GetNode().SetActive(true);
  EXPECT_EQ(list.Take(), (Numbers{0, 1}));
  list.List().Reset();
  EXPECT_FALSE(list.List().GetInstance(0));
}
}
