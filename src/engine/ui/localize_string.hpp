#pragma once
#include "engine/ui/element.hpp"

// A text: that of a key with arguments, which follows the language, or one as it stands. Words of what players wrote go
// through Literal first.
class LocalizeString : public Element {
 public:
  void SetLocaleKey(const std::string& _key, const std::vector<std::string>& _arguments = {});
  void SetParam(const std::vector<std::string>& _arguments);  // of the same key
  void SetCustomText(const std::string& _text);
  std::string GetText();  // as it is shown

  void SetColor(Color _color) override;
  void SetColor(const std::string& _html);
  void SetAlignment(float _x) { m_alignX = _x; }  // 0 left, 0.5 center, 1 right
  float GetAlignment() const { return Letters("").alignX; }
  void SetSize(float _letters) { m_size = _letters; }
  using Element::SetSize;
  void SetStyle(const std::string& _style);
  Vector2 GetPreferredSize();  // of its text, wrapped at its present width

  // For controls that show words of their own: the letters of this style, unless the layout says others.
  void Write(Painter& _painter, const Rect& _place, const std::string& _style, float _size = 0);
  Rect Fitted(const Rect& _place) override;

 protected:
  void OnCreated() override;
  void Draw(Painter& _painter) override;

 private:
  LetterStyle Letters(const std::string& _style) const;
  const TextLines& Fit(const LetterStyle& _style, float _width);
  void Forget() { m_isShaped = false; }

  Paragraph m_letters;
  TextLines m_fitted;
  float m_fittedWidth = -1, m_fittedSize = 0;
  FontSymbol m_shapedFont{};
  bool m_isShaped = false;
  float m_alignX = -1;
  std::vector<std::string> m_arguments;

  FIELDS(LocalizeString, Element, (std::string, m_text) (std::string, m_literal) (std::string, m_style) (std::string, m_font) (float, m_size) (float, m_outline, -1)
    (Color, m_color, 0, 0, 0, 0) (std::string, m_align) (std::string, m_valign) (int32_t, m_lines, 1) (bool, m_flat));
};
