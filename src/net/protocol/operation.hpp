#pragma once
#include "net/protocol/mode_states.hpp"

#include <variant>

namespace Share::Define {

// The bases say what a request carries, hence what the server checks and answers.
RECORD(IRequestCommon, Record, (std::string, token));
RECORD(IRequestCommonV2, IRequestCommon, (std::string, hunt));  // kills so far: they are paid before anything else
RECORD(IResponseCommon, Record, (int32_t, result));
RECORD(IResponseCommonV1, IResponseCommon, (std::string, table));                // digest of the balance tables in force
RECORD(IResponseCommonV2, IResponseCommonV1, (std::optional<SHuntResult>, hr));  // only a server under development tells it

using Links = std::map<std::string, std::string>;  // by the name of a language or community

struct Bytes {  // a reply that is no JSON
  std::string bytes;
};

// One request of the protocol: its path and the types on both ends. The client sends it, the server serves it, and a wrong
// record on either side does not compile. With several replies, an HTTP header names the one that came.
template <class RequestType, class... ReplyTypes>
struct Operation {
  using Request = RequestType;
  using Reply = std::conditional_t<sizeof...(ReplyTypes) == 1, std::variant_alternative_t<0, std::variant<ReplyTypes...>>,
                                   std::variant<ReplyTypes...>>;
  const char* path;
};
#define OPERATION(Name, Domain, Action, Request, ...) \
  inline constexpr Operation<Request, __VA_ARGS__> Name { #Domain "/" #Action }

}  // namespace Share::Define
