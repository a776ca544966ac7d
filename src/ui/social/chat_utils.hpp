#pragma once
#include "net/protocol/social_requests.hpp"

// Lines of the chat as text. What players wrote is shown letter by letter, whatever it contains.
namespace ChatUtils {
inline bool IsNotice(const SChatMessage& _message) { return !_message.player; }  // the server speaks
bool IsCurrentPlayer(const SChatMessage& _message);
std::string ChatMessageParseRank(int32_t _rank);
std::string ParseChatContextLocalize(const SChatMessage& _message);  // notices may be "#key;parameter;parameter"
std::string ParseChatMessage(const SChatMessage& _message);          // with who says it
}
