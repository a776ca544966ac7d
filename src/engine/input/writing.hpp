#pragma once
#include "engine/input/input.hpp"

union SDL_Event;

// Between the window and those who write: letters, and the keys that correct them, in the order in which the player meant them.
//
// Under X11 a method of writing sees each key first. Some of them keep every key and never hand back a blank, an arrow or Enter;
// others hand them back before the syllable that these keys finish. So the keys are taken from the raw presses, and one that ends
// a syllable of Hangul waits until that has come. Elsewhere, and while nobody writes, keys come from the window as usual.
class Writing {
 public:
  using Press = std::function<void(int32_t _code, uint16_t _modifiers)>;  // as SDL names them
  explicit Writing(Press _press) : m_press(std::move(_press)) {}

  void BeginFrame();                    // methods of writing get the keys only while somebody writes
  bool Takes(const SDL_Event& _event);  // true if nobody else shall hear of it
  void EndFrame();                      // all that has happened since the last frame is told

 private:
  struct Waiting {
    int32_t code;
    uint16_t modifiers;
    bool isAfterSyllable;
  };
  void Begin();
  void End();
  void OnRawKey(int32_t _code, uint16_t _modifiers);
  void OnText(const std::string& _text);
  void OnComposed(const std::string& _text);
  void LetGo();

  Press m_press;
  bool m_isWriting = true;  // as SDL begins
  bool m_hasRawKeys = false;
  Vector2 m_caret;
  std::string m_composed;  // not finished yet
  std::string m_finished;  // by the player: the method tells it once more when he goes on writing
  std::vector<Waiting> m_waiting;
};
