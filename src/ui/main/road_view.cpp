#include "ui/main/road_view.hpp"

#include "balance/index/stages.hpp"
#include "engine/draw/world_painter.hpp"
#include "engine/scene/world.hpp"
#include "engine/skeleton/player_skeleton.hpp"

namespace {
constexpr float Pace = 2.2f;  // units a second
constexpr float Turn = 12;    // the road leads so far to the right, then back
}

void RoadView::OnCreated() {
  m_field.emplace(TableManager::Stage::GetStageList()[0].BackGround);
  Utils::SetPlayerSkeleton(m_hero, "", "");
  m_hero.animation.Play("run_1", true);
}

void RoadView::OnFrame() {
  const double lap = std::fmod(GetWorld().Time().gameSeconds * Pace / Turn, 2);
  m_hero.SetMirrored(lap < 1);
  m_place.x = static_cast<float>(lap < 1 ? lap : 2 - lap) * Turn;
  m_hero.Update(static_cast<float>(GetWorld().Time().delta));
}

void RoadView::Draw(Painter& _painter) {
  const Vector2 size{Whole().w, Whole().h};
  const double time = GetWorld().Time().gameSeconds;
  const FieldCamera camera{{m_place.x, m_place.y + m_field->GetLift()}};
  m_field->DrawBehind(_painter, size, camera, time);
  WorldPainter world(_painter, camera.ToView(size));
  world.DrawSprite("BATTLE/shadow", m_place, {0.92f, 0.23f});
  world.DrawFigure(m_hero, m_place);
  m_field->DrawBefore(_painter, size, camera, time);
}
