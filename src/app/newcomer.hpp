#pragma once
#include "balance/wealth_value.hpp"
#include "engine/ui/extension_button.hpp"
#include "progress/quest_user_data.hpp"
#include "ui/framework/gui_base.hpp"

#include <map>
#include <random>

// Plays as somebody who has just found the game and reads nothing: takes what is paid, follows the guide's finger, presses what
// has a badge, then the brightest button in front, and leaves a screen that offers nothing more. Everything it does goes through
// a finger on the screen. Its diary tells what it pressed and how long each quest of the guide took.
class Newcomer : public Component {
 public:
  struct Choice {
    Ref<Element> target;  // empty: nothing to press now
    std::string name;
    bool leaves = false;  // the screen in front
    bool holds = false;   // longer, since the button repeats what it does
  };
  void SetSeed(uint32_t _seed) { m_chance.seed(_seed); }
  Choice Choose();
  std::string TakeDiary() { return std::exchange(m_diary, {}); }
  void Write(const std::string& _text);

  int QuestsDone() const { return m_questsDone; }  // of the guide

 private:
  struct Offer {
    Ref<ExtensionButton> button;
    int brightness = 0;
    bool hasBadge = false;
  };
  std::vector<Offer> OffersOf(GuiBase& _screen) const;
  Choice ChooseIn(GuiBase& _screen);
  Choice ChooseOnTheRoad(GuiBase& _main);
  Choice FollowFinger(int _patience);
  Choice Claim(Element& _button);
  Choice Press(Element& _element, const char* _why);
  Choice Leave(const GuiBase& _screen);
  bool Rests() const { return Now() < m_restUntil; }
  Ref<ExtensionButton> Pick(const std::vector<Offer>& _offers, const std::function<bool(const Offer&)>& _fits);
  bool IsTired(const Node& _node, int _often) const;
  double Now() const;
  std::string Strength() const;
  static BigInteger Held(const WealthValue& _value);
  void WatchGuide();
  void WatchLosses(const GuiBase& _front);

  std::mt19937 m_chance;
  struct Tries {
    std::string words;
    int count = 0;
    double since = 0;
  };
  std::map<const Node*, Tries> m_tries;
  std::string m_diary;
  Ref<const GuiBase> m_left;  // by the back key just now
  double m_lastAim = 0;       // on the road, or under the finger
  QuestUserData m_quest;
  double m_questSince = 0;
  int m_questsDone = 0;
  WealthValue m_promised;  // by the quest that is claimed now
  BigInteger m_held;       // of it before
  double m_restUntil = 0;  // after a lost fight it grows stronger first
  int m_losses = 0;

  FIELDS(Newcomer, Component);
};
