#pragma once
#include "engine/ui/extension_button.hpp"

// The number of a preset.
class PresetNumberButton : public Component {
 public:
  void Initialize(int32_t _index, bool _isSelected, Action<int32_t> _onSelect, bool _isInUse);
  static void InitializeAll(const List<Ref<PresetNumberButton>>& _buttons, int32_t _selected, const Action<int32_t>& _onSelect,
                            std::optional<int32_t> _inUse = {});

 private:
  void OnClick();

  int32_t m_nSlotIndex = 0;
  Action<int32_t> m_onSelect;

  FIELDS(PresetNumberButton, Component, (Ref<Node>, m_enableImage) (Ref<Node>, m_disableImage) (Ref<Node>, m_inUse) (Ref<LocalizeString>, m_enableText)
    (Ref<LocalizeString>, m_disableText));
  METHODS((OnClick));
};
