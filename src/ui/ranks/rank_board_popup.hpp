#pragma once
#include "engine/ui/skeleton_graphic.hpp"
#include "net/protocol/social_requests.hpp"
#include "ui/common/preset_content_scroll.hpp"
#include "ui/framework/gui_base.hpp"
#include "ui/ranks/ui_rank_list.hpp"

// Who leads a board, with the companions who go along.
class UIRank1stViewParent : public Component {
 public:
  void Initialize(const SRank& _rank, const STopPlayer& _top);

  FIELDS(UIRank1stViewParent, Component, (List<Ref<SkeletonGraphic>>, m_characterGroupList) (Ref<LocalizeString>, m_nickname));
};

// All boards of the area, one at a time.
class RankBoardPopup : public GuiBase {
 public:
  void Initialize_Linked(const List<int32_t>&) override;

 private:
  void Ask(ContentsType _contents);
  void Show(ContentsType _contents, const ResRankBoardEnter& _reply);

  FIELDS(RankBoardPopup, GuiBase, (Ref<PresetContentScroll>, m_presetScroll) (Ref<UIRankList>, m_rankScroll) (Ref<UIRank1stViewParent>, m_1stParent));
};
