#include "ui/common/preset_number_button.hpp"

#include "core/helper_sound.hpp"

REGISTER(Component, PresetNumberButton);

void PresetNumberButton::Initialize(int32_t _index, bool _isSelected, Action<int32_t> _onSelect, bool _isInUse) {
  m_nSlotIndex = _index;
  m_onSelect = std::move(_onSelect);
  for (const Ref<LocalizeString>& text : {m_enableText, m_disableText}) text->SetCustomText(std::to_string(_index + 1));
  m_enableImage->SetActive(_isSelected);
  m_disableImage->SetActive(!_isSelected);
  m_inUse->SetActive(_isInUse);
}

void PresetNumberButton::InitializeAll(const List<Ref<PresetNumberButton>>& _buttons, int32_t _selected, const Action<int32_t>& _onSelect,
                                       std::optional<int32_t> _inUse) {
  for (int32_t i = 0; i < static_cast<int32_t>(_buttons.size()); i++)
    _buttons[static_cast<size_t>(i)]->Initialize(i, i == _selected, _onSelect, i == _inUse);
}

void PresetNumberButton::OnClick() {
  Helper_Sound::Play_ButtonTapSFX();
  m_onSelect(m_nSlotIndex);
}
