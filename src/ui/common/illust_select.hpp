#pragma once
#include "balance/index/social.hpp"
#include "base/action.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/scroll_content.hpp"

// One picture to choose.
class CompanionIllustSelectEntity : public Component {
 public:
  using Row = RowPtr<TableData_Profileillust>;
  void Initialize(const Row& _row, Action<const Row&> _onSelect);
  void OnSelect(bool _isSelected) { m_select->SetActive(_isSelected); }
  void OnClick() { m_onSelect(m_row); }

 private:
  Row m_row;
  Action<const Row&> m_onSelect;
  Ref<Node> m_illust;

  FIELDS(CompanionIllustSelectEntity, Component, (Ref<Node>, m_illustParent) (Ref<Node>, m_deactiveParent) (Ref<Node>, m_select));
  METHODS((OnClick));
};

// The choice of the picture on the profile, which everybody sees, or on the sleep screen of this computer.
class UIMainProfileIllustSelectParent : public Component {
 public:
  void Initialize(bool _isSleepMode, Action<> _onClose);
  void OnApply();
  void OnClose();

 private:
  using Row = CompanionIllustSelectEntity::Row;
  void OnEnabled() override;
  void OnDisabled() override;
  void OnItem(int32_t _index, CompanionIllustSelectEntity& _item);
  void Select(const Row& _row);
  bool IsPossible() const;

  Row m_currentTable;
  bool m_isSleepMode = false;
  Action<> m_onClose;
  Ref<Node> m_illust;

  FIELDS(UIMainProfileIllustSelectParent, Component, (Ref<Node>, m_illustParent) (Ref<ScrollContentOf<CompanionIllustSelectEntity>>, m_scrollContent)
    (Ref<Node>, m_activeBtn) (Ref<Node>, m_deactiveBtn));
  METHODS((OnApply) (OnClose));
};
