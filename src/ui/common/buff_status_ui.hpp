#pragma once
#include "battle/basics/enums.hpp"
#include "engine/scene/opt.hpp"
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"

class BuffStatusIcon : public Component {
 public:
  void Show(const std::string& _icon, size_t _count);

 private:
  std::string m_icon;
  size_t m_count = 0;

  FIELDS(BuffStatusIcon, Component, (Ref<AtlasImage>, m_BuffIconImage) (Ref<LocalizeString>, m_BuffCountText));
};

// What lies on a hero just now, and how often. Without a word it is the player's own.
class BuffStatusUI : public Component {
 public:
  void SetTeam(TeamForce _team) { m_team = _team; }

 private:
  void OnFixedStep() override;

  TeamForce m_team = TeamForce::Force1;
  std::vector<int32_t> m_row;  // what is shown, from the left

  FIELDS(BuffStatusUI, Component, (List<Ref<BuffStatusIcon>>, m_BuffIcons));
};
