#include "engine/ui/atlas_image.hpp"

#include "engine/scene/world.hpp"

REGISTER(Component, AtlasImage);

namespace {
bool IsMark(const std::string& _sprite) { return _sprite.starts_with("icon:"); }

std::string FileOf(const std::string& _sprite, bool _isFlat) {
  return IsMark(_sprite) ? "UIRESOURCECOMMON/icon-" + _sprite.substr(5) + (_isFlat ? "-flat" : "") : _sprite;
}
}

void AtlasImage::OnCreated() {
  if (m_name.empty() && !m_sprite.empty()) SetSprite(m_sprite);
}

void AtlasImage::SetSprite(const std::string& _fullName) {
  const std::string file = FileOf(_fullName, m_flat);
  m_isMissing = !Sprites::Get().Find(file);
  if (m_isMissing) return;
  m_sprite = _fullName;
  m_name = file.substr(file.find('/') + 1);
  m_atlas = FromText<AtlasType>(file.substr(0, file.find('/'))).value_or(AtlasType::NONE);
  m_look.clear();
}

void AtlasImage::SetAtlas(AtlasType _atlas, const std::string& _name) {
  if (_atlas == m_atlas && _name == m_name && !m_isMissing) return;
  m_atlas = _atlas;
  SetSprite(_name.empty() ? "" : ToText(_atlas) + "/" + _name);
}

void AtlasImage::SetImageName(const std::string& _name) { SetAtlas(m_atlas, _name); }

const Sprite* AtlasImage::Picture() {
  const std::string name = m_look.empty() ? m_sprite : "UIRESOURCECOMMON/" + m_look;
  if (name == m_shown) return m_picture;
  m_shown = name;
  return m_picture = Sprites::Get().Find(FileOf(name, m_flat));
}

Vector2 AtlasImage::GetSpriteSize() {
  const Sprite* sprite = Picture();
  return sprite ? Vector2{sprite->width - 2 * sprite->margin, sprite->height - 2 * sprite->margin} : Vector2{};
}

void AtlasImage::SetNativeSize() {
  if (Picture()) SetSize(GetSpriteSize());
}

void AtlasImage::Draw(Painter& _painter) {
  const Rect place = Whole();
  if (m_fill.empty()) return DrawPicture(_painter, place);
  const bool isRadial = m_fill == "radial";
  for (float from = 0; from < m_filled; from += isRadial ? .5f : 1.f) {  // a clip is convex: at most half a turn
    if (isRadial) _painter.PushFan(place, from, std::min(m_filled, from + .5f));
    else if (m_fill == "right") _painter.PushClip({0, 0, place.w * m_filled, place.h});
    else _painter.PushClip({0, place.h * (1 - m_filled), place.w, place.h * m_filled});
    DrawPicture(_painter, place);
    _painter.PopClip();
  }
}

void AtlasImage::DrawPicture(Painter& _painter, const Rect& _place) {
  const Color tint = m_tint.a || !m_flat ? m_tint : _painter.state.ink;
  if (!m_look.empty() && !m_cover) return _painter.DrawLook(m_look, _place, tint);
  const Sprite* sprite = Picture();
  if (!sprite) return;
  if (m_cover) _painter.PushClip(_place);
  const bool isColored = tint.a && (IsMark(m_sprite) || sprite->TakesTint());
  const Rect place = PlaceOf(*sprite, _place);
  _painter.Draw(*sprite, place, {isColored ? tint : tint.a ? sprite->tint * tint : sprite->tint});
  if (m_material.starts_with("sheen-")) DrawSheen(_painter, *sprite, place);
  if (m_cover) _painter.PopClip();
}

// A band of light that runs over the picture every 3 seconds: the same picture again, washed, in a clip that moves.
void AtlasImage::DrawSheen(Painter& _painter, const Sprite& _sprite, const Rect& _place) {
  const Color light = m_material == "sheen-lr"    ? Color{255, 190, 90, 130}
                      : m_material == "sheen-uur" ? Color{255, 170, 230, 130}
                                                  : Color{255, 255, 255, 120};
  const auto passed = static_cast<float>(std::fmod(GetWorld().Time().realSeconds, 3.0));
  const float width = _place.w * 0.3f, slant = _place.h * 0.4f, x = _place.x - width - slant + passed * (_place.w + width + slant);
  if (passed > 1) return;
  const Vector2 band[] = {{x + slant, _place.y}, {x + slant + width, _place.y}, {x + width, _place.y + _place.h}, {x, _place.y + _place.h}};
  _painter.batch.PushClip(band, _painter.state.transform);
  _painter.Draw(_sprite, _place, {.tint = _sprite.tint, .wash = light});
  _painter.PopClip();
}

Rect AtlasImage::PlaceOf(const Sprite& _sprite, const Rect& _place) const {
  const float w = _sprite.width - 2 * _sprite.margin, h = _sprite.height - 2 * _sprite.margin;
  if (m_cover) {
    const float size = std::max(_place.w / w, _place.h / h);
    return _place.Middle(w * size, h * size);
  }
  if (m_native) {  // its own size, at most as high as the place; pin tells which point stays
    const auto stays = [](Span::Pin _pin) { return _pin == Span::Middle ? .5f : _pin == Span::End ? 1.f : 0.f; };
    const float size = std::min(1.f, _place.h / _sprite.height);
    const float left = _place.w - _sprite.width * size, above = _place.h - _sprite.height * size;
    return {_place.x + left * stays(m_at.x.pin), _place.y + above * stays(m_at.y.pin), _place.w - left, _place.h - above};
  }
  if (_sprite.IsSliced()) return _place.Grown(_sprite.margin);
  const float size = std::min(_place.w / w, _place.h / h);  // keeps its shape, as large as fits
  return _place.Middle(w * size, h * size).Grown(_sprite.margin * size);
}
