#pragma once
#include "balance/common_enums.hpp"
#include "base/date_time.hpp"
#include "net/protocol/growth_states.hpp"

// Players as they see themselves and each other.
namespace Share::Define {

RECORD(SCustomize, Record, (int32_t, profileid) (int32_t, illustid) (int32_t, weaponskinid) (int32_t, clothskinid));
RECORD(SPlayerMini, Record, (int64_t, playerid) (std::string, nickname) (SCustomize, customize));
RECORD(SRankMini, Record, (SChunkBigint, rankpoint) (int32_t, rankposition) (DateTime, archive));
RECORD(SPlayer, SPlayerMini, (int32_t, area) (DateTime, create) (DateTime, lastlogin) (int32_t, logincount) (SRankMini, myrank));

RECORD(SGuildMini, Record, (int32_t, guildid) (int32_t, guildprofileid) (std::string, guildname));
RECORD(SRank, SRankMini, (SPlayerMini, player) (std::optional<SGuildMini>, guild));
RECORD(STopPlayer, Record,
  (int64_t, playerid) (List<int32_t>, companionids) (int32_t, weaponid) (int32_t, weaponskinid) (int32_t, clothskinid));
RECORD(SProfilePlayer, SPlayerMini, (int32_t, lv) (SChunkBigint, power));
RECORD(SProfile, Record,
  (SProfilePlayer, player) (std::optional<SGuildMini>, guild) (List<SCompanionMini>, companions) (List<SSkillMini>, skills)
  (List<SManaStoneMini>, manastones) (List<SSkillPresetData>, skillpresets) (std::map<ContentsType, int32_t>, rankpositions));

RECORD(SEnterPlayer, Record, (std::string, nickname));
RECORD(SArea, Record, (int32_t, area) (CommonBadgeType, badge) (std::optional<SEnterPlayer>, player) (int32_t, oreder));
RECORD(SMaintenance, Record, (DateTime, endtime) (std::string, msg) (std::string, url));
RECORD(SRowClient, Record, (std::string, marketurl));

RECORD(SChatPlayer, SPlayerMini, (int32_t, rankposition) (int32_t, area));
RECORD(SChatMessage, Record,
  (std::optional<SChatPlayer>, player)  // none: the server speaks
  (std::string, context) (DateTime, time) (ChatChannelType, type));

}  // namespace Share::Define
