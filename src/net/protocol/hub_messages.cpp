/*
 * Reads just the name of a hub message, so the receiver can choose the type for ReadHubMessage.
 */
#include "net/protocol/hub_messages.hpp"

namespace Share::Define {

// Has no data field, so the name can be read before the type of the data is known.
RECORD(HubMessageName, Record, (std::string, name));

std::string NameOfHubMessage(std::string_view _message) { return FromJson<HubMessageName>(_message).name; }

}
