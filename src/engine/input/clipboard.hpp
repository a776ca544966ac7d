#pragma once
#include <string>

// What the player has copied, here or in another program.
namespace Clipboard {
std::string Get();
void Set(const std::string& _text);
}
