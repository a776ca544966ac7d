#pragma once
#include "base/event.hpp"
#include "base/record.hpp"
#include "engine/input/touchable.hpp"

#include <set>

ENUM(Key, (None, 0) (Escape) (Enter) (Tab) (Backspace) (Delete) (Insert) (Left) (Right) (Up) (Down) (Home) (End) (PageUp) (PageDown) (BackQuote) (Space) (A) (C) (D) (S) (V) (W) (X));

struct KeyPress {
  Key key = Key::None;
  bool isControl = false, isShift = false, isRepeated = false;
};

// What the player does, in the order in which it happened. The window, the driver and tests tell it; once a frame it reaches
// the elements, and stays readable for the rest of that frame.
class Input {
 public:
  static Input& Get();

  void Press(int32_t _finger, Vector2 _pixel);
  void Move(int32_t _finger, Vector2 _pixel);
  void Release(int32_t _finger, Vector2 _pixel);
  void LetGo();  // of everything: the window is out of reach, and nobody will tell where a finger comes up
  void Wheel(Vector2 _pixel, float _lines);
  void Strike(const KeyPress& _key);
  void Lift(Key _key);
  void Type(const std::string& _text);     // letters, as the keyboard of the player makes them
  void Compose(const std::string& _text);  // what a method of writing has not finished yet

  enum class Phase { Began, Moved, Resting, Ended };
  struct Finger : Touch {
    Phase phase = Phase::Began;
    Vector2 before;     // where it was a frame ago
    bool isNew = true;  // it came down in this frame, and may be up again
  };
  const std::vector<Finger>& Fingers() const { return m_fingers; }  // the mouse while its button is down
  const std::vector<KeyPress>& Struck() const { return m_struck; }  // in this frame, not for a text
  bool WentDown(Key _key) const;                                    // one of these
  bool IsHeld(Key _key) const { return m_held.contains(_key); }     // since it went down for the game, not for a text
  bool HasPressed() const;                                          // a finger came down in this frame
  bool IsInUse() const { return m_isInUse; }                        // a finger, the wheel or any key did something

  // Those who write: the uppermost gets keys and letters, and others don't see them.
  Event<const KeyPress&> KeyEvent;
  Event<const std::string&> TypeEvent;
  Event<const std::string&> ComposeEvent;
  bool isWriting = false;
  bool hasFinished = false;  // a syllable, before the method of writing did, which must forget it
  Vector2 caret;             // where, in pixels: methods of writing show their choices there

  float pixelsPerUnit = 1;  // of what is shown: a hand is as unsteady in a large window as in a small one

  Ref<Node> selected;  // what was pressed last; nothing after a press beside everything

  using Finder = std::function<Ref<Node>(Vector2 _pixel)>;  // whom a touch there is meant for
  void RunFrame(const Finder& _finder, double _now);        // in real seconds
  void Clear();
  void WaitForPicture() { m_isUnseen = true; }  // other things lie there now: the next press comes in the next frame
  bool IsOnePlace(Vector2 _one, Vector2 _other) const;
  bool GoesOn(const Touch& _touch) const;  // a press there would belong to the present row
  void EndRow() { m_row = {}; }            // the next press is meant for something else, however soon it comes

 private:
  struct Happening {
    enum Kind { Down, Moved, Up, Left, Wheeled, Struck, Lifted, Typed, Composed } kind;
    Touch touch;
    float lines = 0;
    KeyPress key = {};
    std::string text = {};
  };
  struct Hold {  // of one finger
    Ref<Node> pressed;
    std::vector<Ref<Touchable>> takers;
    std::vector<Ref<Touchable>> pullers;  // the nearest first
    Ref<Touchable> puller;                // that goes along
    bool isPulling = false;
  };
  void Begin(const Touch& _touch, const Finder& _finder);
  void Follow(const Touch& _touch);
  void End(const Touch& _touch, const Finder& _finder);
  void EndAll();
  void Turn(const Touch& _touch, float _lines, const Finder& _finder);
  void BeginPull(Hold& _hold, const Touch& _touch, Vector2 _way);
  void EndPress(Hold& _hold, const Touch& _touch);
  Finger* Find(int32_t _finger);
  int32_t CountRow(const Touch& _touch);

  std::vector<Happening> m_queue;
  std::vector<Finger> m_fingers;
  std::vector<KeyPress> m_struck;
  std::set<Key> m_held;
  std::map<int32_t, Hold> m_holds;
  bool m_isInUse = false, m_isUnseen = false;
  double m_now = 0, m_before = 0;  // this frame and the last one; what is heard of now happened between them
  struct Row {
    Touch last;
    double end = -1;
  } m_row;
};
