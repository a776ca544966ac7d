#pragma once
#include "engine/ui/scroll_view.hpp"

// A list or grid of any length with no more items than can be seen. The screen says how many entries there are, and fills an
// item whenever it shows another entry. Without a kind of item it shows what its layout holds.
class ScrollContent : public ScrollView {
 public:
  static constexpr int32_t ITEM_EXTRA_COUNT = 1;

  int32_t itemCount() const { return m_itemCount; }
  void TryListUpdate(int32_t _itemCount);  // the number may have changed, and any entry
  void TryListUpdate() { TryListUpdate(m_itemCount); }
  void TryItemUpdate(int32_t _index);      // this entry alone has changed
  void Reset();                            // empty, from the start
  void SelectedItemIndex(int32_t _index);  // brings it to the middle
  bool ChangeItemPrefab(const std::string& _layout);

  Ref<Node> GetInstanceObject(int32_t _index) const;        // empty if the entry is not to be seen
  int32_t GetInstanceObjectIndex(const Node& _item) const;  // -1 if it shows none
  Vector2 ContentSize() override;

 protected:
  virtual void Fill(int32_t /*index*/, Node& /*item*/) {}
  void OnEnabled() override;
  void OnFrame() override;
  void OnScrolled() override { ShowVisible(); }
  void Arrange() override;

 private:
  struct Shown {
    Ref<Node> item;
    int32_t index = -1;
  };
  void Measure();  // how many items fill the view
  void ShowVisible(bool _fillsAll = false);
  void Show(Shown& _shown, int32_t _index);
  Rect AreaOfIndex(int32_t _index) const;
  bool IsSideways() const { return m_axis == ScrollAxis::x; }
  int32_t PerLine() const { return std::max(m_lines, 1); }
  float CellLength() const { return (IsSideways() ? m_itemSize.x : m_itemSize.y) + m_gap; }

  std::vector<Shown> m_shown;  // in the order of what they show; those that show nothing come last
  Vector2 m_itemSize{1, 1}, m_viewSize;
  std::string m_measured;  // the kind of item that m_itemSize is of
  int32_t m_itemCount = 0;
  bool m_isStale = false;  // something changed while nobody could see it

  FIELDS(ScrollContent, ScrollView, (std::string, m_item) (int32_t, m_lines, 1) (float, m_gap, 7) (float, m_padding));
};

// The list of one kind of item:
//   Listen(m_questList->eventItemUpdate, &QuestPopup::OnItem);      void OnItem(int32_t _index, QuestEntity& _item);
template <class Item>
class ScrollContentOf : public ScrollContent {
 public:
  Event<int32_t, Item&> eventItemUpdate;
  Ref<Item> GetInstance(int32_t _index) const {
    const Ref<Node> node = GetInstanceObject(_index);
    return node ? node->template Get<Item>() : Ref<Item>();
  }
  int32_t GetInstanceIndex(const Item& _item) const { return GetInstanceObjectIndex(_item.GetNode()); }

 protected:
  void Fill(int32_t _index, Node& _node) override {
    if (const Ref<Item> item = _node.template Get<Item>()) eventItemUpdate.Raise(_index, *item);
  }

  FIELDS(ScrollContentOf<Item>, ScrollContent);
};

// Instead of REGISTER, for classes of which there are lists.
#define REGISTER_ITEM(Item)                                                    \
  REGISTER(Component, Item);                                                   \
  [[maybe_unused]] static const bool Item##HasList = Registry<Component>::Add( \
      "ScrollContentOf<" #Item ">", []() -> std::unique_ptr<Component> { return std::make_unique<ScrollContentOf<Item>>(); })
