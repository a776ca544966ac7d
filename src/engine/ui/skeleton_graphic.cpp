#include "engine/ui/skeleton_graphic.hpp"

#include "engine/draw/world_painter.hpp"
#include "engine/scene/world.hpp"
#include "engine/skeleton/skeleton_data_load_manager.hpp"

REGISTER(Component, SkeletonGraphic);

Skeleton& SkeletonGraphic::GetSkeleton() {
  if (!m_isBuilt) {
    SetData(m_data, m_animation);
    m_skeleton.SetSkin(m_skin);
  }
  return m_skeleton;
}

void SkeletonGraphic::SetData(const std::string& _figure, const std::string& _movement, bool _isLoop) {
  m_isBuilt = true;
  m_skeleton.SetData(_figure.empty() ? nullptr : SkeletonDataLoadManager::Instance().GetSkeletonData(_figure));
  m_skeleton.SetMirrored(true);
  const SkeletonData* data = m_skeleton.GetData();
  if (data && !data->movements.empty()) SetAnimation(_movement.empty() ? data->movements[0].name : _movement, _isLoop);
}

void SkeletonGraphic::OnFrame() { m_skeleton.Update(static_cast<float>(GetWorld().Time().delta)); }

void SkeletonGraphic::Draw(Painter& _painter) {
  struct Paint look;
  const size_t blank = m_recolor.find(' ');  // a color and how much of it
  if (blank != std::string::npos)
    if (const auto color = FromText<Color>(m_recolor.substr(0, blank)))
      look.wash = color->Faded(FromText<float>(m_recolor.substr(blank + 1)).value_or(1) * m_fade);
  const Rect area = Whole();
  const float height = area.h * m_scale, unit = height / 2.2f;
  WorldPainter world(_painter, {unit, 0, 0, -unit, area.w / 2, area.h / 2 + height * 0.44f});
  world.DrawFigure(m_skeleton, {}, look);
}
