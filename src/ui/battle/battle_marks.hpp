#pragma once
#include "core/singleton_data.hpp"
#include "engine/draw/world_painter.hpp"

// What lies under and over the units: shadows, rings, aiming marks, health bars and numbers.
class BattleMarks : public SingletonData<BattleMarks> {
 public:
  // Marks by name: "shadow", "own", "boss", "Ellipse_Area", "Arrow", … At scale 1 they have the size that their file says.
  void Draw(WorldPainter& _world, const std::string& _name, Vector2 _position, Vector2 _scale = {1, 1}, const Paint& _look = {},
            float _degrees = 0);
  void DrawBar(WorldPainter& _world, Vector2 _middle, float _share, float _width = 0) const;  // 0: as its file says
  // The font is a number of DamageMarkerFontType. Signs that the fonts lack leave a gap. All fonts are equally wide; the outline counts.
  float WidthOf(const std::string& _text, float _height) const;
  void Write(WorldPainter& _world, const std::string& _text, size_t _font, Vector2 _middle, float _height, float _alpha = 1) const;

 protected:
  bool InitInstance() override;

 private:
  struct Mark {
    std::string sprite;
    Vector2 size{1, 1}, origin{0.5f, 0.5f};
  };
  struct Glyph {
    Rect place;  // on the sheet, with the outline around it
    float advance = 0;
  };
  void Read(std::string_view _json);

  std::map<std::string, Mark> m_marks;
  std::string m_barBack, m_bar;
  Vector2 m_barSize{1, 0.1f};
  std::vector<std::string> m_fonts;
  std::map<char, Glyph> m_glyphs;
  float m_letterSize = 48, m_space = 8, m_outline = 5;
};
