#pragma once
#include "engine/draw/world_painter.hpp"

// What of a battlefield is to be seen: its middle, and how many units fit between the upper and the lower edge.
struct FieldCamera {
  Vector2 middle;
  float height = 10;
  Transform ToView(Vector2 _view) const;  // from battlefield units to those of a view of this size
};

// The place of a fight: sky, land and ground in layers that follow the camera at their own pace, and the small things that live
// there. One without a file stays dark.
class Battlefield {
 public:
  Battlefield() = default;
  explicit Battlefield(const std::string& _name);
  void Read(std::string_view _json);  // throws BadInput

  // Before the units, then over them; the painter's units are those of the view.
  void DrawBehind(Painter& _painter, Vector2 _view, const FieldCamera& _camera, double _time);
  void DrawBefore(Painter& _painter, Vector2 _view, const FieldCamera& _camera, double _time);

  // The camera looks that much above the unit it follows, so that the fight lies in the free middle of the screen.
  float GetLift() const { return m_lift; }

 private:
  struct Layer {
    std::vector<std::string> pieces;  // from left to right, equally wide
    Vector2 place, size;              // the middle of its upper edge; mirrored where the width is below 0
    float parallax = 1;               // how far it follows the camera sideways
    bool repeats = false;
  };
  struct Life {
    std::string effect;
    Vector2 place;
  };
  void DrawLayer(Painter& _painter, Vector2 _view, const FieldCamera& _camera, const Layer& _layer) const;
  void DrawLife(WorldPainter& _world, const FieldCamera& _camera, double _time, std::initializer_list<EffectPart::Layer> _layers);

  std::vector<Layer> m_layers;
  std::vector<Life> m_life;
  std::vector<Particle> m_particles;
  float m_lift = 0;
};
