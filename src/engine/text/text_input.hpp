#pragma once
#include <string>
#include <string_view>

// A line of text under a player's hands, without its looks: letters, caret, selection, and the syllable that a method of
// writing has not finished yet. A letter with its accents, vowel signs or joined emoji is one step of the caret.
class TextInput {
 public:
  size_t limit = 0;  // in units of UTF-16, 0 for none: what exceeds it is left out

  std::string GetText() const;  // without an unfinished syllable
  void SetText(std::string_view _text);

  void Type(std::string_view _text);     // in place of what is selected
  void Compose(std::string_view _text);  // the unfinished syllable, anew with every key; empty once it is typed or given up
  void Finish();                         // types it as it is
  void Erase(bool _isBehindCaret);       // what is selected, else one letter

  enum class Step { Left, Right, Begin, End };
  void Move(Step _step, bool _isSelecting);
  void MoveTo(size_t _place, bool _isSelecting);  // a place in Shown, as a press finds it
  void SelectAll();
  std::string Selected() const;

  // As it is to be drawn: the unfinished syllable stands right before the caret.
  std::u32string Shown() const;
  size_t Caret() const { return m_caret + m_composed.size(); }
  size_t ComposedLength() const { return m_composed.size(); }
  size_t SelectionBegin() const;
  size_t SelectionEnd() const;

 private:
  size_t Next(size_t _place) const;
  size_t Before(size_t _place) const;

  std::u32string m_letters, m_composed;
  size_t m_caret = 0, m_anchor = 0;  // what lies between them is selected
};
