#pragma once
#include "engine/ui/atlas_image.hpp"
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "net/protocol/meta_states.hpp"
#include "ui/framework/gui_base.hpp"

// A kind of battle that pays more for a while.
class HottimeEntity : public Component {
 public:
  void Initialize(const SHottime& _data);

 private:
  void OnFrame() override;
  void ShowState(bool _isRunning);

  SHottime m_userData;
  bool m_endEvent = false;  // it is over

  FIELDS(HottimeEntity, Component, (Ref<AtlasImage>, m_icon) (Ref<LocalizeString>, m_desc) (Ref<Node>, m_remainParent) (Ref<LocalizeString>, m_remain));
};

// Where it is worth going right now. It closes when nothing is left.
class HottimePopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override { Initialize(); }

 private:
  void OnEnter() override;
  void Initialize();
  void OnItem(int32_t _index, HottimeEntity& _item);

  FIELDS(HottimePopup, GuiBase, (Ref<ScrollContentOf<HottimeEntity>>, m_scrollContent));
};
