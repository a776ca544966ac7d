#pragma once
#include "engine/ui/localize_string.hpp"
#include "engine/ui/skeleton_graphic.hpp"
#include "engine/ui/value_tween.hpp"

// Old Tallow in his stall, and what he says.
class ShopIllustOffset : public Component {
 public:
  void SetActive(bool _isShown);
  void SetTalk(const std::string& _nameKey, const std::string& _talkKey);  // the bubble unfolds, then the words appear

 private:
  void Type(const std::string& _talkKey);

  ValueTween m_talkSequence;

  FIELDS(ShopIllustOffset, Component, (Ref<Node>, m_stall) (Ref<SkeletonGraphic>, m_skeleton) (Ref<Element>, m_talkBubble) (Ref<LocalizeString>, m_nameText)
    (Ref<LocalizeString>, m_talkText));
};

// Leads to what ends all films, for those who do not have it yet.
class ShopAdDelLink : public Component {
 public:
  void Initialize();
  void OnClick();

 private:
  FIELDS(ShopAdDelLink, Component, (Ref<SkeletonGraphic>, m_skeleton));
  METHODS((OnClick));
};
