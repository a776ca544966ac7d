#include "pages.hpp"

#include "base/digest.hpp"
#include "base/errors.hpp"
#include "base/numbers.hpp"

#include <librsvg/rsvg.h>
#define STB_RECT_PACK_IMPLEMENTATION
#include <stb/stb_rect_pack.h>
#include <zstd.h>

namespace {
constexpr int Gap = 1 << (SpritePage::Levels - 1);  // keeps neighbors apart in the smallest level, too
constexpr const char* Look = "1";                   // count it up when pages are drawn in another way

class Placer {
 public:
  void Add(DrawingSet& _set) {
    std::vector<Drawing*> drawings;
    for (Drawing& drawing : _set.drawings) drawings.push_back(&drawing);
    while (!drawings.empty()) {
      const bool isFresh = pages.empty() || m_isFull;
      if (isFresh) Open();
      std::vector<stbrp_rect> places;
      for (const Drawing* drawing : drawings)
        places.push_back({int(places.size()), drawing->PixelWidth() + Gap, drawing->PixelHeight() + Gap, 0, 0, 0});
      m_isFull = !stbrp_pack_rects(&m_page, places.data(), int(places.size()));
      if (m_isFull && _set.isOnePage && !isFresh) continue;  // on the next page, all of them
      std::vector<Drawing*> rest;
      for (const stbrp_rect& place : places) {
        Drawing* drawing = drawings[size_t(place.id)];
        if (place.was_packed) Put(*drawing, place.x + Gap / 2, place.y + Gap / 2);
        else rest.push_back(drawing);
      }
      if (isFresh && rest.size() == drawings.size()) throw BadInput(rest[0]->name + " is larger than a page");
      drawings = rest;
    }
  }
  std::vector<Page> pages;

 private:
  void Open() {
    stbrp_init_target(&m_page, SpritePage::Size, SpritePage::Size, m_nodes.data(), int(m_nodes.size()));
    pages.emplace_back();
  }
  void Put(Drawing& _drawing, int _x, int _y) {
    _drawing.sprite.page = int(pages.size()) - 1;
    _drawing.sprite.x = float(_x), _drawing.sprite.y = float(_y);
    pages.back().push_back(&_drawing);
  }
  stbrp_context m_page{};
  std::vector<stbrp_node> m_nodes = std::vector<stbrp_node>(SpritePage::Size);
  bool m_isFull = false;
};

struct Free {
  void operator()(cairo_surface_t* _surface) const { cairo_surface_destroy(_surface); }
  void operator()(cairo_t* _cairo) const { cairo_destroy(_cairo); }
  void operator()(RsvgHandle* _svg) const { g_object_unref(_svg); }
};

void Draw(const Drawing& _drawing, cairo_t* _cairo) {
  const Sprite& sprite = _drawing.sprite;
  const auto* bytes = reinterpret_cast<const guint8*>(_drawing.svg.data());
  GError* error = nullptr;
  const std::unique_ptr<RsvgHandle, Free> svg(rsvg_handle_new_from_data(bytes, _drawing.svg.size(), &error));
  const RsvgRectangle place{sprite.x, sprite.y, double(sprite.width) * sprite.scale, double(sprite.height) * sprite.scale};
  cairo_save(_cairo);
  cairo_rectangle(_cairo, sprite.x, sprite.y, _drawing.PixelWidth(), _drawing.PixelHeight());
  cairo_clip(_cairo);
  if (!svg || !rsvg_handle_render_document(svg.get(), _cairo, &place, &error)) {
    const std::string reason = error->message;
    g_error_free(error);
    throw BadInput(_drawing.name + ": " + reason);
  }
  cairo_restore(_cairo);
}

void AddLevels(std::string& _pixels) {
  size_t from = 0;
  for (size_t level = 1, row = SpritePage::Size * 4; level < SpritePage::Levels; level++, row /= 2)
    for (const size_t end = _pixels.size(); from < end; from += row)  // each pixel of the next level is the middle of four
      for (const size_t next = from + row; from < next; from += 8)
        for (size_t i = from; i < from + 4; i++) {
          const auto value = [&](size_t _at) { return static_cast<unsigned char>(_pixels[_at]); };
          _pixels.push_back(static_cast<char>((value(i) + value(i + 4) + value(i + row) + value(i + row + 4) + 2) / 4));
        }
}
}

std::vector<Page> PlaceDrawings(std::vector<DrawingSet>& _sets) {
  Placer placer;
  for (DrawingSet& set : _sets) placer.Add(set);
  return placer.pages;
}

std::string DigestPage(const Page& _page) {
  std::string all = Look;
  for (const Drawing* drawing : _page)
    all += drawing->svg + GeneralText(drawing->sprite.x) + " " + GeneralText(drawing->sprite.y) + " " + GeneralText(drawing->sprite.scale);
  return Sha256(all);
}

std::string DrawPage(const Page& _page) {
  const std::unique_ptr<cairo_surface_t, Free> surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, SpritePage::Size, SpritePage::Size));
  const std::unique_ptr<cairo_t, Free> cairo(cairo_create(surface.get()));
  for (const Drawing* drawing : _page) Draw(*drawing, cairo.get());
  cairo_surface_flush(surface.get());

  std::string pixels;
  pixels.reserve(SpritePage::Bytes());
  pixels.assign(reinterpret_cast<const char*>(cairo_image_surface_get_data(surface.get())),
                size_t(SpritePage::Size) * SpritePage::Size * 4);
  for (size_t i = 0; i < pixels.size(); i += 4) std::swap(pixels[i], pixels[i + 2]);  // cairo keeps blue first
  AddLevels(pixels);

  std::string packed(ZSTD_compressBound(pixels.size()), '\0');
  packed.resize(ZSTD_compress(packed.data(), packed.size(), pixels.data(), pixels.size(), 9));
  return packed;
}
