#pragma once
#include "base/record.hpp"
#include "engine/ui/element.hpp"

ENUM(AtlasType, (NONE, 0) (UIRESOURCECOMMON) (UICONTENTS) (UIICON) (UIMAP) (End));

// A picture of an atlas. A name that the atlas lacks leaves the picture as it is.
class AtlasImage : public Element {
 public:
  void SetAtlas(AtlasType _atlas, const std::string& _name);
  void SetImage(AtlasType _atlas, const std::string& _name) { SetAtlas(_atlas, _name); }
  void SetImageName(const std::string& _name);                // of the same atlas
  void SetSprite(const std::string& _fullName);               // "ATLAS/name", or a mark of the icon set: "icon:name"
  const std::string& GetImageName() const { return m_name; }  // without its atlas
  bool IsLastMissing() const { return m_isMissing; }
  void SetFill(float _share) { m_filled = _share; }  // of images that are drawn only in part
  void SetNativeSize();
  Vector2 GetSpriteSize();

 protected:
  void OnCreated() override;
  void Draw(Painter& _painter) override;

 private:
  void DrawPicture(Painter& _painter, const Rect& _place);
  void DrawSheen(Painter& _painter, const Sprite& _sprite, const Rect& _place);
  const Sprite* Picture();
  Rect PlaceOf(const Sprite& _sprite, const Rect& _place) const;

  const Sprite* m_picture = nullptr;
  std::string m_shown;  // what m_picture was found for
  std::string m_name;
  AtlasType m_atlas = AtlasType::NONE;
  bool m_isMissing = false;

  FIELDS(AtlasImage, Element, (std::string, m_sprite) (std::string, m_fill) (float, m_filled, 1) (bool, m_native) (bool, m_cover) (bool, m_flat));
};
