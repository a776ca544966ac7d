#pragma once
#include <istream>
#include <memory>
#include <string>
#include <string_view>

namespace Server {

struct WebRequest {
  std::string_view method, path, contentType, body, range;
  std::string_view number, clock;  // headers of the game's own
  std::string_view host;           // this server as the caller reached it
  std::string caller;              // whom limits count for; empty for this machine itself
  std::string address;             // of the caller, for its own information
};
struct WebAnswer {
  int status = 200;
  std::string variant = {};  // the name of the reply's record, sent as a header
  std::string body = {};
  const char* type = "application/json";
  std::shared_ptr<std::istream> file = {};  // follows the body, so much of it; read while it goes out
  uint64_t fileBytes = 0;
  std::string range = {};  // which part of a file this is
  double delay = 0;        // seconds until it goes out
};

}
