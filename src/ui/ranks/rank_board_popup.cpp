#include "ui/ranks/rank_board_popup.hpp"

#include "balance/index/actors.hpp"
#include "balance/index/ranks.hpp"
#include "base/markup.hpp"
#include "core/progress.hpp"
#include "engine/skeleton/player_skeleton.hpp"
#include "net/network_manager.hpp"

REGISTER(Component, UIRank1stViewParent);
REGISTER(Component, RankBoardPopup);

void UIRank1stViewParent::Initialize(const SRank& _rank, const STopPlayer& _top) {
  m_nickname->SetCustomText(Literal(_rank.player.nickname));
  for (size_t i = 0; i < m_characterGroupList.size(); i++) {
    SkeletonGraphic& figure = *m_characterGroupList[i];
    if (i == 0) {
      Utils::SetPlayerSkeleton(figure.GetSkeleton(), _top.clothskinid, _top.weaponskinid);
      if (_top.weaponskinid == 0) Utils::SetPlayerSkeleton_WeaponAll(figure.GetSkeleton(), _top.weaponid);
      continue;
    }
    const auto companion =
        i <= _top.companionids.size() ? TableManager::Actor::FindPlayerCharacterWithID(_top.companionids[i - 1]) : nullptr;
    figure.SetActive(bool(companion));
    if (companion) figure.SetData(companion->SkeletonName, companion->Idle_Animation);
  }
}

void RankBoardPopup::Initialize_Linked(const List<int32_t>&) {
  Progress::Get().Count(ConditionType::RankUIEntry, 1);
  m_presetScroll->InitializeRank(ContentsType::Trial, {this, &RankBoardPopup::Ask});
  Ask(ContentsType::Trial);
}

void RankBoardPopup::Ask(ContentsType _contents) {
  ReqRankBoardEnter request;
  request.type = _contents;
  request.size = TableManager::Rank::GetRankSettingValueInt(TableRankSettingType::RankingPageSize);
  NetworkManager::Instance().Send(RankBoard_Enter, NetworkWait::Shown, request,
                                  {this, [this, _contents](const ResRankBoardEnter& _reply) { Show(_contents, _reply); }});
}

void RankBoardPopup::Show(ContentsType _contents, const ResRankBoardEnter& _reply) {
  const bool hasFirst = !_reply.ranks.empty() && _reply.topplayer;
  m_1stParent->GetNode().SetActive(hasFirst);
  if (hasFirst) m_1stParent->Initialize(_reply.ranks[0], *_reply.topplayer);
  m_rankScroll->Initialize(_contents, _reply.ranks, _reply.myrank);
}
