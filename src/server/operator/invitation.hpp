#pragma once
#include "server/store/settings.hpp"

namespace Server {

// How others get to a server that listens: a line for each way, ready to be passed on.
std::string Invitation(const Settings& _settings, uint16_t _port);

}
