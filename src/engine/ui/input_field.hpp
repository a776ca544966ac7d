#pragma once
#include "base/event.hpp"
#include "engine/input/input.hpp"
#include "engine/ui/localize_string.hpp"

// A line of text that the player writes. The hint is the LocalizeString on its node.
class InputField : public Element {
 public:
  Event<const std::string&> EndEditEvent;  // after Enter, or when something else was pressed
  const std::string& GetText() const { return m_written; }
  void SetText(const std::string& _text);
  void Focus();
  void EndEdit();
  bool IsFocused() const { return m_isFocused; }

  bool TakesPress() const override { return true; }
  void OnPointerClick(const Touch&) override { Focus(); }

 protected:
  void Draw(Painter& _painter) override;
  void OnFrame() override;
  void OnDisabled() override { EndEdit(); }

 private:
  void OnKey(const KeyPress& _key);
  void OnType(const std::string& _text);
  void OnCompose(const std::string& _text);
  void Add(const std::string& _text);

  std::string m_written, m_composed;
  Paragraph m_letters;
  std::string m_shaped;
  float m_blink = 0;
  bool m_isFocused = false;

  FIELDS(InputField, Element, (int32_t, m_limit));
};
