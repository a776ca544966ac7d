#pragma once
#include "engine/scene/component.hpp"
#include "engine/scene/node.hpp"
#include "progress/red_dot_manager.hpp"

// A badge: the red drop on a control where something can be done now. Layouts place it (<use piece="RedDot" class="RedDotRelic" …>);
// one line beside the feature says when it shows, which may read managers but must not change them:
//   RED_DOT(RedDotRelic, EQUIPMENT, RelicDataManager::Instance().IsValidCurrency());
//   RED_DOT_OF(RedDotJewel, int32_t, EQUIPMENT, JewelDataManager::Instance().IsPossibleReddotCondition(value));
//   RED_DOT_AT(RedDotQuestCategory, QuestListType, m_questListType, QUEST, CanClaim(value));
// The third kind finds its value in the layout. The screen says which thing the second kind is about: (Ref<RedDotOf<int32_t>>, m_reddot) …
// m_reddot->Set(jewelId);
class RedDotBase : public Component {
 public:
  void RefreshEvent();  // looks at once

 protected:
  virtual RedDotType Kind() const = 0;
  virtual bool IsOn() const = 0;
  void OnEnabled() override;
  void OnFrame() override;

 private:
  void OnRedDot(RedDotType _type);
  bool m_isOn = false;
  float m_grown = 1;

  FIELDS(RedDotBase, Component);
};

template <class T>
class RedDotOf : public RedDotBase {
 public:
  void Set(const T& _value) {
    m_value = _value;
    RefreshEvent();
  }

 protected:
  std::optional<T> m_value;

  FIELDS(RedDotOf<T>, RedDotBase);
};

#define RED_DOT(Name, kind, isOn)                                 \
  class Name : public RedDotBase {                                \
    RedDotType Kind() const override { return RedDotType::kind; } \
    bool IsOn() const override { return isOn; }                   \
    FIELDS(Name, RedDotBase);                                     \
  };                                                              \
  REGISTER(Component, Name)

#define RED_DOT_OF(Name, Type, kind, isOn)                           \
  class Name : public RedDotOf<Type> {                               \
    RedDotType Kind() const override { return RedDotType::kind; }    \
    bool IsOn() const override { return m_value && Test(*m_value); } \
    static bool Test(const Type& value) { return isOn; }             \
    FIELDS(Name, RedDotOf<Type>);                                    \
  };                                                                 \
  REGISTER(Component, Name)

#define RED_DOT_AT(Name, Type, field, kind, isOn)                 \
  class Name : public RedDotBase {                                \
    RedDotType Kind() const override { return RedDotType::kind; } \
    bool IsOn() const override { return Test(field); }            \
    static bool Test(Type value) { return isOn; }                 \
    FIELDS(Name, RedDotBase, (Type, field));                      \
  };                                                              \
  REGISTER(Component, Name)
