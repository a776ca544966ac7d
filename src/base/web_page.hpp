#pragma once
#include <string>

// Only pages of the web are opened: addresses come from the server, which may be anybody's.
bool IsWebPage(const std::string& _address);
