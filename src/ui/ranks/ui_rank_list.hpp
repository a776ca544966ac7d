#pragma once
#include "engine/ui/localize_string.hpp"
#include "engine/ui/scroll_content.hpp"
#include "ui/common/player_profile_slot.hpp"

// A place on a board. A press on that of somebody else shows his profile.
class UIRankBoardEntity : public Component {
 public:
  void Initialize(ContentsType _contents, const SRank& _rank);
  void ReleaseMyRank();  // the player has no place
  void OnClick_ProfileSlot();

 private:
  void ShowScore();
  void ShowPlace();

  ContentsType m_contentsType = ContentsType::TotalPower;
  SRank m_rankData;

  FIELDS(UIRankBoardEntity, Component, (Ref<Node>, m_selectMyBackground) (Ref<PlayerProfileSlot>, m_slot) (Ref<AtlasImage>, m_rankIcon)
    (Ref<AtlasImage>, m_scoreIcon) (Ref<LocalizeString>, m_rankCount) (Ref<LocalizeString>, m_nickname) (Ref<LocalizeString>, m_score));
  METHODS((OnClick_ProfileSlot));
};

// The best players and the own place.
class UIRankList : public Component {
 public:
  void Initialize(ContentsType _contents, const List<SRank>& _ranks, const std::optional<SRank>& _myRank);

 private:
  void OnEnabled() override { Listen(m_rankScroll->eventItemUpdate, &UIRankList::OnItem); }
  void OnItem(int32_t _index, UIRankBoardEntity& _entity) { _entity.Initialize(m_contentsType, m_rankList[static_cast<size_t>(_index)]); }

  ContentsType m_contentsType = ContentsType::Stage;
  List<SRank> m_rankList;

  FIELDS(UIRankList, Component, (Ref<ScrollContentOf<UIRankBoardEntity>>, m_rankScroll) (Ref<UIRankBoardEntity>, m_myRankEntity) (Ref<Node>, m_invalidList)
    (Ref<LocalizeString>, m_lastUpdate));
};
