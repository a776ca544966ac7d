#pragma once
#include "core/singleton_component.hpp"

// Marks what came from a pool.
class PooledItem : public Component {
 public:
  std::string layout;
  bool isFree = false;

  FIELDS(PooledItem, Component);
};

// Lends out interface pieces that come and go: entries, slots, illustrations. Giving one back hides it, and the next who asks
// for its layout gets it as it was left. Items may also be destroyed, with the screen that holds them.
class ObjectPoolManager : public SingletonComponent<ObjectPoolManager> {
 public:
  Ref<Node> GetItem(const std::string& _layout, Node& _parent);  // empty if nobody drew it
  template <class T>
  Ref<T> GetItem(const std::string& _layout, Node& _parent) {
    const Ref<Node> item = GetItem(_layout, _parent);
    return item ? item->Get<T>() : Ref<T>();
  }

  // Empty ones are fine. A second return is ignored: else two users would get the same item.
  void ReturnItem(const Ref<Node>& _item);
  template <std::derived_from<Component> T>
  void ReturnItem(const Ref<T>& _item) {
    if (_item) ReturnItem(Ref<Node>(&_item->GetNode()));
  }

 private:
  void AwakeInstance() override { m_unusedParent = &GetNode().AddChild("Unused Parent", false); }

  Ref<Node> m_unusedParent;
  std::map<std::string, std::vector<Ref<PooledItem>>> m_free;  // by layout; the last one returned is taken first

  FIELDS(ObjectPoolManager, SingletonComponent<ObjectPoolManager>);
};
