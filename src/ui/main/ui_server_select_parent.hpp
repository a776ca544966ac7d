#pragma once
#include "engine/ui/scroll_content.hpp"
#include "net/protocol/player_states.hpp"
#include "ui/main/ui_server_select_entity.hpp"

// The areas of the server, in the order in which it names them.
class UIServerSelectParent : public Component {
 public:
  void Initialize(const List<Share::Define::SArea>& _areas, Action<int32_t> _onPick);
  void OnExit() { GetNode().SetActive(false); }

 private:
  void OnEnabled() override;
  void HandlerScrollContent(int32_t _index, UIServerSelectEntity& _item);
  void OnClickCallback(int32_t _area);

  List<Share::Define::SArea> m_areaList;
  Action<int32_t> m_onClickCallback;

  FIELDS(UIServerSelectParent, Component, (Ref<ScrollContentOf<UIServerSelectEntity>>, m_scrollContent));
  METHODS((OnExit));
};
