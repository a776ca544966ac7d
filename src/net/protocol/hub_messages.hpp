/*
 * Wraps the messages of both hubs in an envelope of name and data. Sending goes through
 * WriteHubMessage. Receiving takes two steps: NameOfHubMessage tells which record it is, then
 * ReadHubMessage reads the text again with that type.
 */
#pragma once
#include "base/json.hpp"
#include "net/protocol/player_states.hpp"

// Messages of the two hubs. On the line each is {"name": "ReqChathubSend", "data": {...}}.
namespace Share::Define {

template <class T>
struct HubMessage : Record {
  RECORD_FIELDS(HubMessage, Record, (std::string, name) (T, data));
};
template <class T>
std::string WriteHubMessage(const T& _data) {
  HubMessage<T> message;
  // The name is that of the record type itself, so renaming a record changes what goes over the
  // line.
  message.name = TypeOf<T>().name;
  message.data = _data;
  return ToJson(message);
}
std::string NameOfHubMessage(std::string_view _message);  // throws BadInput, like the next
// Does not compare the name with T. The caller must have chosen T by the name first.
template <class T>
T ReadHubMessage(std::string_view _message) {
  return FromJson<HubMessage<T>>(_message).data;
}

// The base of the hub replies. The result comes inside data, next to the reply's own fields.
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
