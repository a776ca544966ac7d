#pragma once
#include "engine/input/input.hpp"
#include "engine/text/text_input.hpp"
#include "engine/ui/localize_string.hpp"

// A line of text that the player writes. The hint is the LocalizeString on its node. With the Enter key it calls the method that
// the layout names, with Tab the next field of the screen gets the keyboard.
class InputField : public Element {
 public:
  Event<const std::string&> SubmitEvent;  // the Enter key
  std::string GetText() const;            // as it stands there, with an unfinished syllable
  void SetText(const std::string& _text);
  void SetLimit(int32_t _limit);  // in units of UTF-16
  void Focus();
  void EndEdit();
  bool IsFocused() const { return s_writer.Get() == this; }

  bool TakesPress() const override { return true; }
  void OnPointerDown(const Touch& _touch) override;
  bool TakesPull() const override { return IsFocused(); }
  void OnPulled(const Touch& _touch) override;  // selects

 protected:
  void OnCreated() override { SetLimit(m_limit); }
  void OnFrame() override;
  void OnDisabled() override { EndEdit(); }
  void Draw(Painter& _painter) override;

 private:
  void OnKey(const KeyPress& _key);
  void Finish();
  void Submit();
  void GoToNext();
  void OnType(const std::string& _text);
  void OnCompose(const std::string& _text);
  void Shape();
  float CaretAt(size_t _place) const;
  size_t PlaceAt(const Touch& _touch);

  TextInput m_text;
  Paragraph m_letters;
  TextLines m_line;
  std::vector<std::pair<float, float>> m_sides;  // of each letter, left and right
  float m_scrolled = 0;                          // a text that is too long moves to the left
  float m_blink = 0;
  static inline Ref<InputField> s_writer;  // who has the keyboard

  FIELDS(InputField, Element, (int32_t, m_limit) (std::string, m_submit));
};
