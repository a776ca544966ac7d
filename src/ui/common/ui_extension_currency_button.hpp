#pragma once
#include "balance/common_enums.hpp"
#include "base/big_integer.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/extension_button.hpp"

// A button with a price: it shows what there is beside what it needs, and greys itself when that is too little.
class UIExtensionCurrencyButton : public Component {
 public:
  using Amount = std::function<std::optional<BigInteger>()>;
  void Initialize(const std::string& _title, Amount _need, Amount _use, Action<> _onClick, CurrencyType _currency);
  void Initialize(const std::string& _title, Amount _need, Amount _use, Action<> _onClick, AdmissionTicketType _ticket);
  void SetCheckTypeZero(bool _isOn);  // any of it is enough
  void Refresh();
  void SetActive(bool _isAffordable);

 private:
  void SetUp(const std::string& _title, Amount _need, Amount _use, Action<> _onClick);

  Amount m_funcNeed, m_funcUse;
  bool m_isZeroCheck = false;

  FIELDS(UIExtensionCurrencyButton, Component, (Ref<ExtensionButton>, m_button) (Ref<LocalizeString>, m_title) (Ref<LocalizeString>, m_context) (Ref<AtlasImage>, m_icon)
    (Ref<AtlasImage>, m_border) (List<std::string>, m_borderImages) (List<Color>, m_colors));
};
