#pragma once
#include "net/protocol/meta_states.hpp"
#include "net/protocol/operation.hpp"
#include "net/protocol/player_states.hpp"

// Blocked people, mail, rankings and dialogs.
namespace Share::Define {

RECORD(ReqChatBlockEnter, IRequestCommonV2);
RECORD(ResChatBlockEnter, IResponseCommonV2, (List<SPlayerMini>, blockplayers));
OPERATION(ChatBlock_Enter, ChatBlock, Enter, ReqChatBlockEnter, ResChatBlockEnter);
RECORD(ReqChatBlockSet, IRequestCommonV2, (int64_t, targetid));
RECORD(ResChatBlockSet, IResponseCommonV2, (List<int64_t>, chatblockids));
OPERATION(ChatBlock_Set, ChatBlock, Set, ReqChatBlockSet, ResChatBlockSet);
RECORD(ReqChatBlockUnset, IRequestCommonV2, (int64_t, targetid));
RECORD(ResChatBlockUnset, IResponseCommonV2, (List<int64_t>, chatblockids));
OPERATION(ChatBlock_Unset, ChatBlock, Unset, ReqChatBlockUnset, ResChatBlockUnset);

RECORD(ReqPostEnter, IRequestCommonV2);
RECORD(ResPostEnter, IResponseCommonV2, (List<SPost>, generalPost) (List<SPost>, purchasePost));
OPERATION(Post_Enter, Post, Enter, ReqPostEnter, ResPostEnter);
RECORD(ReqPostReceive, IRequestCommonV2, (std::string, postids));
RECORD(ResPostReceive, IResponseCommonV2, (SProperty, gain));
OPERATION(Post_Receive, Post, Receive, ReqPostReceive, ResPostReceive);
RECORD(ReqPostCheck, IRequestCommon);
RECORD(ResPostCheck, IResponseCommonV1, (bool, isnew));
OPERATION(Post_Check, Post, Check, ReqPostCheck, ResPostCheck);

RECORD(ReqRankBoardEnter, IRequestCommonV2, (ContentsType, type) (int32_t, size));
RECORD(ResRankBoardEnter, IResponseCommonV2, (List<SRank>, ranks) (std::optional<SRank>, myrank) (std::optional<STopPlayer>, topplayer));
OPERATION(RankBoard_Enter, RankBoard, Enter, ReqRankBoardEnter, ResRankBoardEnter);

RECORD(ReqDialogFinish, IRequestCommon, (int32_t, groupid));
RECORD(ResDialogFinish, IResponseCommonV1, (List<int32_t>, groupids));
OPERATION(Dialog_Finish, Dialog, Finish, ReqDialogFinish, ResDialogFinish);

}  // namespace Share::Define
