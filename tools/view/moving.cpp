#include "moving.hpp"

#include "base/paths.hpp"
#include "engine/draw/battlefield.hpp"
#include "engine/draw/display.hpp"
#include "engine/input/window_events.hpp"
#include "engine/particles/effects.hpp"
#include "engine/scene/world.hpp"
#include "engine/skeleton/player_skeleton.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

#include <chrono>
#include <map>

namespace {
constexpr Color Ground{63, 138, 104, 255};

struct Wish {
  std::vector<std::string> words;
  std::map<std::string, std::string> options;  // --NAME VALUE
  std::string Option(const std::string& _name, const std::string& _missing = "") const {
    const auto found = options.find(_name);
    return found == options.end() ? _missing : found->second;
  }
  Vector2 Pair(const std::string& _name, Vector2 _missing) const {
    std::sscanf(Option(_name).c_str(), "%f%*[x,]%f", &_missing.x, &_missing.y);
    return _missing;
  }
};

void Write(Painter& _painter, const std::string& _text, float _x, float _y, float _size = 15) {
  LetterStyle style;
  style.size = _size, style.outline = 3, style.outlineColor = {16, 26, 48, 255}, style.alignY = 0;
  const Paragraph paragraph = Fonts::Get().Shape(_text, style.font, style.size);
  _painter.Write(paragraph, Fonts::Fit(paragraph, style), style, {_x, _y, 400, 40});
}

class Scene {
 public:
  virtual ~Scene() = default;
  virtual Vector2 Size() const { return {1280, 720}; }
  virtual void Draw(Painter& _painter, Vector2 _size, double _time) = 0;
};

// A row for each thing, moments from left to right.
class Sheet : public Scene {
 public:
  Vector2 Size() const override { return {Left + m_columns * m_cell.x, static_cast<float>(m_names.size()) * m_cell.y}; }
  void Draw(Painter& _painter, Vector2, double _time) override {
    for (size_t row = 0; row < m_names.size(); row++) {
      const float y = static_cast<float>(row) * m_cell.y;
      for (int column = 0; column < m_columns; column++) {
        const float x = Left + static_cast<float>(column) * m_cell.x, unit = m_cell.y / m_height;
        WorldPainter world(_painter, {unit, 0, 0, -unit, x + m_cell.x / 2, y + m_cell.y * 0.86f});
        DrawMoment(world, m_names[row], static_cast<float>(column) / static_cast<float>(m_columns), _time);
      }
      Write(_painter, m_names[row], 6, y + 6);
    }
  }

 protected:
  static constexpr float Left = 130;
  virtual void DrawMoment(WorldPainter& _world, const std::string& _name, float _share, double _time) = 0;
  std::vector<std::string> m_names;
  Vector2 m_cell{115, 115};
  float m_height = 2.4f;  // units in a cell
  int m_columns = 12;
};

void Dress(Skeleton& _figure, const std::string& _name, const Wish& _wish) {
  if (_name.starts_with("pc_")) Utils::SetPlayerSkeleton(_figure, _name, _wish.Option("weapon"));
  else _figure.SetData(SkeletonDataLoadManager::Instance().GetSkeletonData(_name));
  if (!_figure.GetData()) throw BadInput("there is no figure " + _name);
}

// Units from the feet to the highest of its drawings, as it stands.
float HeightOf(const Skeleton& _figure) {
  std::vector<Skeleton::Part> parts;
  _figure.GetParts(parts);
  float highest = 0;
  for (const Skeleton::Part& part : parts)
    if (const Sprite* sprite = Sprites::Get().Find(*part.sprite))
      for (const float x : {0.f, sprite->width})
        highest = std::max(highest, (part.place * Vector2{sprite->originX + x, sprite->originY + sprite->height}).y);
  return highest / _figure.GetData()->unit;
}

class FigureSheet : public Sheet {
 public:
  explicit FigureSheet(const Wish& _wish) {
    Dress(m_figure, _wish.words[1], _wish);
    for (const Movement& movement : m_figure.GetData()->movements) m_names.push_back(movement.name);
    if (_wish.words.size() > 2) m_names = {_wish.words[2]}, m_columns = 6, m_cell = {260, 300};
    m_height = 1.4f * HeightOf(m_figure);
  }

 private:
  void DrawMoment(WorldPainter& _world, const std::string& _name, float _share, double _time) override {
    m_figure.animation.Play(_name, true);
    const float length = m_figure.animation.Length();
    m_figure.animation.SetTime(length > 0 ? static_cast<float>(std::fmod(_share * length + _time, length)) : 0);
    _world.DrawFigure(m_figure, {});
  }
  Skeleton m_figure;
};

class EffectSheet : public Sheet {
 public:
  explicit EffectSheet(const Wish& _wish) {
    for (const auto& [name, effect] : Effects::Instance().GetAll())
      if (name.find(_wish.words[1]) != std::string::npos) m_names.push_back(name);
    if (m_names.empty()) throw BadInput("there is no effect " + _wish.words[1]);
    m_columns = 8, m_cell = {150, 110}, m_height = 3.6f;
  }

 private:
  void DrawMoment(WorldPainter& _world, const std::string& _name, float _share, double _time) override {
    const Effect& effect = *Effects::Instance().Find(_name);
    const double length = effect.isLoop ? 2 : static_cast<double>(effect.length);
    const double age = std::fmod((static_cast<double>(_share) + 0.04) * length + _time, length) + (effect.isLoop ? 1 : 0);
    const EffectView view{.seed = 7, .quality = EffectQuality::High, .box = {}, .was = [](double _age) {
                            return Vector2{static_cast<float>(_age) * 2, 0};
                          }};
    GetParticles(effect, age, view, m_particles);
    for (const auto layer : {EffectPart::Ground, EffectPart::Back, EffectPart::Front}) {
      if (layer == EffectPart::Front) _world.DrawSprite("BATTLE/shadow", {0, 0}, {0.9f, 0.24f});
      _world.DrawParticles(m_particles, layer, {{0, effect.at == Effect::Root ? 0 : effect.at == Effect::Stun ? 2 : 0.9f}});
    }
  }
  std::vector<Particle> m_particles;
};

class FieldScene : public Scene {
 public:
  explicit FieldScene(const Wish& _wish) : m_field(_wish.words[1]), m_at(_wish.Pair("at", {})) {
    Dress(m_hero, "pc_skin01", _wish);
    m_hero.SetMirrored(true);
  }
  void Draw(Painter& _painter, Vector2 _size, double _time) override {
    const FieldCamera camera{{m_at.x, m_at.y + m_field.GetLift()}};
    m_field.DrawBehind(_painter, _size, camera, _time);
    WorldPainter world(_painter, camera.ToView(_size));
    m_hero.animation.Play("idle_1", true);
    m_hero.animation.SetTime(static_cast<float>(std::fmod(_time, m_hero.animation.Length())));
    world.DrawSprite("BATTLE/shadow", m_at, {0.92f, 0.23f});
    world.DrawFigure(m_hero, m_at);
    m_field.DrawBefore(_painter, _size, camera, _time);
  }

 private:
  Battlefield m_field;
  Vector2 m_at;
  Skeleton m_hero;
};

std::unique_ptr<Scene> MakeScene(const Wish& _wish) {
  if (_wish.words.size() < 2) return nullptr;
  if (_wish.words[0] == "figure") return std::make_unique<FigureSheet>(_wish);
  if (_wish.words[0] == "effect") return std::make_unique<EffectSheet>(_wish);
  if (_wish.words[0] == "field") return std::make_unique<FieldScene>(_wish);
  return nullptr;
}

void Save(Display& _display, Scene& _scene, Vector2 _size, double _time, const std::filesystem::path& _file) {
  _display.BeginPicture(static_cast<int>(_size.x), static_cast<int>(_size.y));
  _scene.Draw(_display.BeginFrame(Ground), _size, _time);
  _display.EndFrame();
  _display.EndPicture().Save(_file);
}

// A sheet for every figure that fights.
void SaveSheets(const std::filesystem::path& _folder) {
  Display display("sheets", 1280, 720);
  for (const auto& file : std::filesystem::directory_iterator(Paths::Content() / "art/skeletons")) {
    const std::string name = file.path().stem();
    const Skeleton::Data data = SkeletonDataLoadManager::Instance().GetSkeletonData(name);
    if (!data || !data->FindMovement("die")) continue;
    FigureSheet sheet({{"figure", name}, {}});
    Save(display, sheet, sheet.Size(), 0, _folder / (name + ".png"));
  }
}
}

bool ViewMoving(const std::vector<std::string>& _words) {
  Wish wish;
  for (size_t i = 0; i < _words.size(); i++)
    if (_words[i].starts_with("--") && i + 1 < _words.size()) wish.options[_words[i].substr(2)] = _words[i + 1], i++;
    else wish.words.push_back(_words[i]);
  const World world;  // managers live in one
  if (wish.words.size() == 2 && wish.words[0] == "sheets") return SaveSheets(wish.words[1]), true;
  const std::unique_ptr<Scene> scene = MakeScene(wish);
  if (!scene) return false;

  const Vector2 size = wish.Pair("size", scene->Size());
  const std::string shot = wish.Option("shot");
  Display display(wish.words[1].c_str(), std::min(static_cast<int>(size.x), 1280), std::min(static_cast<int>(size.y), 720));
  if (!shot.empty()) {
    Save(display, *scene, size, std::strtod(wish.Option("time", "0").c_str(), nullptr), shot);
    return true;
  }
  const auto begin = std::chrono::steady_clock::now();
  while (ReadWindowEvents()) {
    const std::chrono::duration<double> time = std::chrono::steady_clock::now() - begin;
    scene->Draw(display.BeginFrame(Ground), size, time.count());
    display.EndFrame();
  }
  return true;
}
