#pragma once
#include "balance/index/actors.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/skeleton_graphic.hpp"

// The picture of a character for cards: of one who has joined, and of one who has not.
class CompanionIllustOffset : public Component {
 public:
  void SetActive(bool _hasJoined);
  void Freeze();

  FIELDS(CompanionIllustOffset, Component, (Opt<SkeletonGraphic>, m_active) (Opt<SkeletonGraphic>, m_deactive));
};

// What all cards of companions have in common, whoever owns them.
class CompanionCard : public Component {
 protected:
  void ShowCharacter(const TableData_Playercharacter& _row, int32_t _level, int32_t _awaken);
  Opt<CompanionIllustOffset> ShowPicture(const std::string& _layout);  // none where nobody drew it
  void ShowBackground(ElementType _element);

 private:
  Ref<Node> m_picture;
  std::string m_pictureName;

  FIELDS(CompanionCard, Component, (Ref<AtlasImage>, m_background) (Ref<Node>, m_illustParent) (Opt<AtlasImage>, m_cover) (Ref<AtlasImage>, m_elementIcon)
    (Ref<AtlasImage>, m_classIcon) (Ref<LocalizeString>, m_awakenText) (Ref<LocalizeString>, m_nameText) (Ref<LocalizeString>, m_levelText));
};
