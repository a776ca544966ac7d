#include "ui/main/ui_server_select_parent.hpp"

REGISTER(Component, UIServerSelectParent);

void UIServerSelectParent::Initialize(const List<Share::Define::SArea>& _areas, Action<int32_t> _onPick) {
  m_areaList = _areas;
  m_onClickCallback = std::move(_onPick);
  GetNode().SetActive(true);
  m_scrollContent->TryListUpdate(static_cast<int32_t>(m_areaList.size()));
}

void UIServerSelectParent::OnEnabled() { Listen(m_scrollContent->eventItemUpdate, &UIServerSelectParent::HandlerScrollContent); }

void UIServerSelectParent::HandlerScrollContent(int32_t _index, UIServerSelectEntity& _item) {
  _item.Initialize(m_areaList[static_cast<size_t>(_index)], Action<int32_t>(this, &UIServerSelectParent::OnClickCallback));
}

void UIServerSelectParent::OnClickCallback(int32_t _area) {
  OnExit();
  m_onClickCallback(_area);
}
