#pragma once
#include "server/web/web.hpp"

namespace Server {

// Packed pictures, sounds and layouts, as plain files; also parts of them, so that a broken download can go on.
WebAnswer ServeBundle(const WebRequest& _request);

}
