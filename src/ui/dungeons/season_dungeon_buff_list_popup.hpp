#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/gauge.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/template.hpp"
#include "ui/framework/gui_base.hpp"

// One buff of the season with the player's level.
class SeasonDungeonBuffListSlot : public Component {
 public:
  void Initialize(int32_t _id);

  FIELDS(SeasonDungeonBuffListSlot, Component, (Ref<AtlasImage>, m_backImage) (Ref<AtlasImage>, m_classIcon) (Ref<AtlasImage>, m_buffIcon)
    (Ref<LocalizeString>, m_lvString) (Ref<LocalizeString>, m_nameString) (Ref<LocalizeString>, m_descString) (Ref<Node>, m_lock));
};

// All buffs of the season, and what the heat of the fire does: it rises with all that is spent on them.
class SeasonDungeonBuffListPopup : public GuiBase {
 public:
  void Initialize();
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void InitBuffList();
  void InitLv();
  void InitBuffAddString();

  FIELDS(SeasonDungeonBuffListPopup, GuiBase, (Ref<Node>, m_buffListGrid) (Ref<Template>, m_buffListSlot) (List<Ref<LocalizeString>>, m_lvString)
    (Ref<Gauge>, m_lvSlider) (Ref<LocalizeString>, m_perString) (Ref<LocalizeString>, m_perBuffAddURString) (Ref<LocalizeString>, m_perBuffAddSSRString)
    (Ref<LocalizeString>, m_perBuffAddSRString) (Ref<LocalizeString>, m_perBuffAddRString) (Ref<LocalizeString>, m_perBuffAddNString)
    (Ref<LocalizeString>, m_dungeonBuffAddAttackString) (Ref<LocalizeString>, m_dungeonBuffAddHPString));
};
