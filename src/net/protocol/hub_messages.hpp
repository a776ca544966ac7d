#pragma once
#include "net/protocol/player_states.hpp"

// Messages of the two hubs, each sent as an object with its name and its fields.
namespace Share::Define {

RECORD(IHubResponseCommon, Record, (int32_t, result));

RECORD(ReqGamehubLogin, Record, (std::string, token));
RECORD(ResGamehubLogin, IHubResponseCommon);
RECORD(ResGamehubChange, IHubResponseCommon, (ServerChangeType, type));

RECORD(ReqChathubLogin, Record, (std::string, token));
RECORD(ResChathubLogin, IHubResponseCommon, (LanguageCode, countrycode) (int32_t, countrych) (List<int64_t>, chatblockids));
RECORD(ReqChathubEnter, Record, (ChatChannelType, type) (int32_t, channelid) (int32_t, count) (LanguageCode, countrycode));
RECORD(ResChathubEnter, IHubResponseCommon, (List<SChatMessage>, messages));
RECORD(ReqChathubSend, Record, (ChatChannelType, type) (std::string, context));
RECORD(ResChathubSend, IHubResponseCommon, (SChatMessage, message));

}  // namespace Share::Define
