#include "paint.hpp"

#include "base/digest.hpp"
#include "base/errors.hpp"
#include "base/numbers.hpp"

#include <librsvg/rsvg.h>
#include <zstd.h>

namespace {
constexpr const char* Look = "4";  // count it up when drawings are painted in another way

struct Free {
  void operator()(cairo_surface_t* _surface) const { cairo_surface_destroy(_surface); }
  void operator()(cairo_t* _cairo) const { cairo_destroy(_cairo); }
  void operator()(RsvgHandle* _svg) const { g_object_unref(_svg); }
  void operator()(ZSTD_CCtx* _packer) const { ZSTD_freeCCtx(_packer); }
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

// Each pixel of the smaller copy is the middle of four.
std::string HalfAsLarge(const std::string& _pixels, size_t _width) {
  std::string half(_pixels.size() / 4, '\0');
  char* to = half.data();
  const auto* bytes = reinterpret_cast<const unsigned char*>(_pixels.data());
  const size_t row = _width * 4;
  for (size_t y = 0; y < _pixels.size(); y += 2 * row)
    for (size_t x = y; x < y + row; x += 8)
      for (size_t i = x; i < x + 4; i++) *to++ = static_cast<char>((bytes[i] + bytes[i + 4] + bytes[i + row] + bytes[i + row + 4] + 2) / 4);
  return half;
}

std::string Packed(const std::string& _pixels) {
  thread_local const std::unique_ptr<ZSTD_CCtx, Free> packer(ZSTD_createCCtx());
  ZSTD_CCtx_setParameter(packer.get(), ZSTD_c_compressionLevel, 10);
  ZSTD_CCtx_setParameter(packer.get(), ZSTD_c_minMatch, 4);  // one pixel
  std::string packed(ZSTD_compressBound(_pixels.size()), '\0');
  packed.resize(ZSTD_compress2(packer.get(), packed.data(), packed.size(), _pixels.data(), _pixels.size()));
  return packed;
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

  std::string pixels(reinterpret_cast<const char*>(cairo_image_surface_get_data(surface.get())), size_t(width) * size_t(height) * 4);
  for (size_t i = 0; i < pixels.size(); i += 4) std::swap(pixels[i], pixels[i + 2]);  // cairo keeps blue first
  const std::string whole = Packed(pixels);
  std::string smaller;
  for (size_t level = 1; level < SpritePixels::Levels; level++) {
    pixels = HalfAsLarge(pixels, size_t(width) >> (level - 1));
    smaller += pixels;
  }
  return whole + Packed(smaller);
}
