#pragma once
#include "balance/index/skins.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "engine/ui/skeleton_graphic.hpp"

// Lets the figure show some movements, one after the other and again.
class UISkinMotionButton : public Component {
 public:
  static inline Event<UISkinMotionButton&> OnPlayEvent;
  void OnClick_Play() { OnPlayEvent.Raise(*this); }
  const List<std::string>& Animations() const { return m_animation; }
  void SetPlaying(bool _isOn) { m_activeBackground->SetActive(_isOn); }

 private:
  FIELDS(UISkinMotionButton, Component, (List<std::string>, m_animation) (Ref<Node>, m_activeBackground));
  METHODS((OnClick_Play));
};

class SkinStatusText : public Component {
 public:
  void Initialize(StatusType _type, double _value);

 private:
  FIELDS(SkinStatusText, Component, (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_valueText));
};

// What a skin gives while it is owned.
class UISkinStatusView : public Component {
 public:
  void Initialize(int32_t _skinID);

 private:
  void OnEnabled() override { Listen(m_scrollContent->eventItemUpdate, &UISkinStatusView::OnItem); }
  void OnItem(int32_t _index, SkinStatusText& _item);

  StatList m_statusList;

  FIELDS(UISkinStatusView, Component, (Ref<ScrollContentOf<SkinStatusText>>, m_scrollContent));
};

// The hero in a skin, moving in both styles of fighting.
class SkinSkeletonViewer : public Component {
 public:
  void Initialize(const TableData_Skinbasic& _table);

 private:
  void OnEnabled() override;
  void OnPlay(UISkinMotionButton& _button);
  void PlayMotion();
  void OnClick_Style(StyleType _type);
  void OnClick_OneHandMelee() { OnClick_Style(StyleType::OneHandMeele); }
  void OnClick_Magician() { OnClick_Style(StyleType::Magician); }

  StyleType m_currentType = StyleType::Magician;
  List<std::string> m_motions;
  size_t m_playIndex = 0;

  FIELDS(SkinSkeletonViewer, Component, (Ref<LocalizeString>, m_nameText) (Ref<SkeletonGraphic>, m_character) (Ref<Node>, m_activeOneHandMelee)
    (Ref<Node>, m_activeMagician) (Ref<Node>, m_motionOneHandMelee) (Ref<Node>, m_motionMagician)
    (List<Ref<UISkinMotionButton>>, m_motionButtons_OneHandMelee) (List<Ref<UISkinMotionButton>>, m_motionButtons_Magician) (Ref<UISkinStatusView>, m_statusView));
  METHODS((OnClick_OneHandMelee) (OnClick_Magician));
};
