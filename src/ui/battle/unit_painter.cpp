#include "ui/battle/unit_painter.hpp"

#include "battle/battle_manager.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

#include <cmath>

namespace {
constexpr float FlashTime = 0.08f, FlashPause = 0.3f;
constexpr float BarSpace = 0.1f;  // between a hat and the health over it
constexpr Color Shield{255, 210, 90, 255}, Frost{138, 216, 255, 255}, Blow{255, 255, 255, 255};

// Bosses come from above, out of the picture.
float HeightInAir(const UnitBase& _unit) {
  constexpr float seconds = 0.3f, height = 8;
  const float share = _unit.IsBoss() ? std::min(_unit.SpawnAfterTime / seconds, 1.f) : 1;
  return height * (1 - share * share);
}

const char* RingOf(const UnitBase& _unit) {
  const bool isOwn = _unit.TeamForce == TeamForce::Force1;
  if (isOwn && _unit.IsPlayerCharacter()) return "own";
  if (_unit.GetBattle().CurrentContentsType == ContentsType::PlayerVsPlayer) return isOwn ? "friend" : "foe";
  return nullptr;
}

bool HasBar(const UnitBase& _unit) {
  const bool isEndless = _unit.IsBoss() && _unit.GetBattle().CurrentContentsType == ContentsType::BossBattle;
  return (_unit.IsMonster() || _unit.IsBoss()) && !isEndless && !_unit.IsDeath() && _unit.HP_Ratio < 1;
}
}

void UnitPainter::Begin(float _seconds) {
  std::erase_if(m_seen, [this](const auto& _seen) { return _seen.second.frame != m_frame; });
  m_seconds = _seconds;
  m_frame++;
}

// A blow shows for a moment; under a hail of them the figure is still seen.
bool UnitPainter::Watch(const UnitBase& _unit) {
  Seen& seen = m_seen[_unit.UniqueID];
  seen.frame = m_frame;
  seen.flash -= m_seconds;
  if (_unit.HP < seen.health && seen.flash <= -FlashPause) seen.flash = FlashTime;
  seen.health = _unit.HP;
  seen.time += static_cast<double>(m_seconds);
  const bool isFalling = HeightInAir(_unit) > 0;
  return std::exchange(seen.isFalling, isFalling) && !isFalling;
}

// Up to what stands over its head; the same however it moves.
float UnitPainter::HeightOf(const UnitBase& _unit) {
  static std::unordered_map<std::string, float> heights;
  const SkeletonData* data = _unit.anim.GetData();
  if (!data) return 1.6f;
  const auto [found, isNew] = heights.try_emplace(data->name, 1.6f);
  if (isNew) {
    Skeleton atRest;
    atRest.SetData(SkeletonDataLoadManager::Instance().GetSkeletonData(data->name));
    const int top = atRest.FindBone("stun_effect");
    if (top >= 0) found->second = atRest.BonePosition(top).y;
  }
  return found->second;
}

float UnitPainter::HeightWithBar(const UnitBase& _unit) { return HeightOf(_unit) + 2 * BarSpace; }

Paint UnitPainter::Look(const UnitBase& _unit) const {
  Paint look;
  const auto seen = m_seen.find(_unit.UniqueID);
  const double time = seen == m_seen.end() ? 0 : seen->second.time;
  const float pulse = 0.5f + 0.5f * static_cast<float>(std::sin(time * 6));
  const float strength = std::clamp(_unit.CurrentShaderProperty, 0.f, 1.f);
  switch (_unit.CurrentShaderType) {
    case ShaderType::Dissolve: look.there = strength; break;
    case ShaderType::Yellow:
      if (!_unit.IsCompanion()) look.wash = Shield.Faded(0.15f + 0.25f * pulse);  // nobody can hurt those anyway
      break;
    case ShaderType::Chill:
    case ShaderType::SineGlow: look.wash = Frost.Faded((0.45f + 0.13f * pulse) * strength); break;
    default: break;
  }
  const float brightest = _unit.IsPlayerCharacter() ? 0.4f : 0.7f;  // in a crowd he is struck all the time
  if (seen != m_seen.end() && seen->second.flash > 0) look.wash = Blow.Faded(brightest * seen->second.flash / FlashTime);
  if (_unit.Invisible() && !_unit.IsCompanion()) look.tint = look.tint.Faded(0.4f);
  return look;
}

void UnitPainter::DrawBelow(WorldPainter& _world, const UnitBase& _unit) const {
  BattleMarks& marks = BattleMarks::Instance();
  const Vector2 feet = m_places.Feet(_unit);
  const float size = HeightOf(_unit) / 1.6f / (1 + HeightInAir(_unit)),
              there = _unit.CurrentShaderType == ShaderType::Dissolve ? _unit.CurrentShaderProperty : 1;
  Paint look;
  look.tint = look.tint.Faded(std::clamp(there, 0.f, 1.f));
  marks.Draw(_world, "shadow", feet, {size, size}, look);
  if (_unit.IsDeath()) return;
  if (const char* ring = RingOf(_unit)) marks.Draw(_world, ring, feet);
  else if (_unit.IsBoss()) marks.Draw(_world, "boss", feet, {size / 2.5f, size / 2.5f});
}

void UnitPainter::DrawFigure(WorldPainter& _world, const UnitBase& _unit) const {
  _world.DrawFigure(_unit.anim, m_places.Feet(_unit) + Vector2{0, HeightInAir(_unit)}, Look(_unit));
}

void UnitPainter::DrawBar(WorldPainter& _world, const UnitBase& _unit) const {
  constexpr float wide = 2.2f;  // of bosses
  if (!HasBar(_unit)) return;
  const Vector2 over = m_places.Feet(_unit) + Vector2{0, HeightOf(_unit) + BarSpace};
  BattleMarks::Instance().DrawBar(_world, over, std::max(0.f, _unit.HP_Ratio), _unit.IsBoss() ? wide : 0);
}
