#include "engine/ui/object_pool_manager.hpp"

#include "engine/ui/layouts.hpp"

Ref<Node> ObjectPoolManager::GetItem(const std::string& _layout, Node& _parent) {
  std::vector<Ref<PooledItem>>& free = m_free[_layout];
  while (!free.empty()) {
    const Ref<PooledItem> item = free.back();
    free.pop_back();
    if (!item) continue;
    item->isFree = false;
    item->GetNode().SetParent(_parent);
    return &item->GetNode();
  }
  const NodeLayout* layout = Layouts::Get().Find(_layout);
  if (!layout) {
    LogInfo("ObjectPoolError : [ " + _layout + " ] is not found in AssetBundle.");
    return {};
  }
  Node& node = Instantiate(*layout, _parent);
  node.Add<PooledItem>().layout = _layout;
  return &node;
}

void ObjectPoolManager::ReturnItem(const Ref<Node>& _item) {
  if (!_item) return;
  const Ref<PooledItem> item = _item->Get<PooledItem>();
  if (!item || item->isFree) return LogError("ObjectPoolError : ReturnItemFailed. [ " + _item->Name() + " ] is not in use.");
  item->isFree = true;
  _item->SetParent(*m_unusedParent);
  m_free[item->layout].push_back(item);
}
