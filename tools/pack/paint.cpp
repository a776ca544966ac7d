#include "paint.hpp"

#include "base/digest.hpp"
#include "base/errors.hpp"
#include "base/numbers.hpp"

#include <librsvg/rsvg.h>
#include <zstd.h>

namespace {
constexpr const char* Look = "3";  // count it up when drawings are painted in another way

struct Free {
  void operator()(cairo_surface_t* _surface) const { cairo_surface_destroy(_surface); }
  void operator()(cairo_t* _cairo) const { cairo_destroy(_cairo); }
  void operator()(RsvgHandle* _svg) const { g_object_unref(_svg); }
};

void Paint(const Drawing& _drawing, cairo_t* _cairo) {
  const Sprite& sprite = _drawing.sprite;
  const auto* bytes = reinterpret_cast<const guint8*>(_drawing.svg.data());
  GError* error = nullptr;
  const std::unique_ptr<RsvgHandle, Free> svg(rsvg_handle_new_from_data(bytes, _drawing.svg.size(), &error));
  const double width = double(sprite.width) * sprite.scale, height = double(sprite.height) * sprite.scale;
  const RsvgRectangle place{SpritePixels::Border, SpritePixels::Border, width, height};
  cairo_rectangle(_cairo, place.x, place.y, std::ceil(width), std::ceil(height));
  cairo_clip(_cairo);
  if (!svg || !rsvg_handle_render_document(svg.get(), _cairo, &place, &error)) {
    const std::string reason = error->message;
    g_error_free(error);
    throw BadInput(_drawing.name + ": " + reason);
  }
}

void AddLevels(std::string& _pixels, size_t _width) {
  size_t from = 0;
  for (size_t level = 1, row = _width * 4; level < SpritePixels::Levels; level++, row /= 2)
    for (const size_t end = _pixels.size(); from < end; from += row)  // each pixel of the next level is the middle of four
      for (const size_t next = from + row; from < next; from += 8)
        for (size_t i = from; i < from + 4; i++) {
          const auto value = [&](size_t _at) { return static_cast<unsigned char>(_pixels[_at]); };
          _pixels.push_back(static_cast<char>((value(i) + value(i + 4) + value(i + row) + value(i + row + 4) + 2) / 4));
        }
}
}

std::string DigestDrawing(const Drawing& _drawing) {
  const Sprite& sprite = _drawing.sprite;
  return Sha256(Look + _drawing.svg + GeneralText(sprite.width) + " " + GeneralText(sprite.height) + " " + GeneralText(sprite.scale));
}

std::string PaintDrawing(const Drawing& _drawing) {
  const Sprite& sprite = _drawing.sprite;
  const int width = SpritePixels::Side(sprite.width, sprite.scale), height = SpritePixels::Side(sprite.height, sprite.scale);
  if (std::max(width, height) > SpritePixels::LargestSide) throw BadInput(_drawing.name + " is too large");
  const std::unique_ptr<cairo_surface_t, Free> surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
  const std::unique_ptr<cairo_t, Free> cairo(cairo_create(surface.get()));
  Paint(_drawing, cairo.get());
  cairo_surface_flush(surface.get());

  std::string pixels;
  pixels.reserve(SpritePixels::Bytes(width, height));
  pixels.assign(reinterpret_cast<const char*>(cairo_image_surface_get_data(surface.get())), size_t(width) * size_t(height) * 4);
  for (size_t i = 0; i < pixels.size(); i += 4) std::swap(pixels[i], pixels[i + 2]);  // cairo keeps blue first
  AddLevels(pixels, size_t(width));

  std::string packed(ZSTD_compressBound(pixels.size()), '\0');
  packed.resize(ZSTD_compress(packed.data(), packed.size(), pixels.data(), pixels.size(), 9));
  return packed;
}
