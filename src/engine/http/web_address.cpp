#include "engine/http/web_address.hpp"

#include <curl/curl.h>

#include <memory>

namespace {
struct Free {
  void operator()(CURLU* _address) const { curl_url_cleanup(_address); }
  void operator()(char* _text) const { curl_free(_text); }
};

std::string Part(CURLU* _address, CURLUPart _part) {
  char* text = nullptr;
  const CURLUcode fault = curl_url_get(_address, _part, &text, 0);
  const std::unique_ptr<char, Free> owner(text);
  return fault == CURLUE_OK && text ? text : "";
}
}

std::optional<WebAddress> WebAddress::Read(const std::string& _address) {
  const std::unique_ptr<CURLU, Free> parts(curl_url());
  constexpr unsigned flags = CURLU_GUESS_SCHEME | CURLU_NON_SUPPORT_SCHEME | CURLU_DISALLOW_USER;
  if (_address.find('\0') != _address.npos || curl_url_set(parts.get(), CURLUPART_URL, _address.c_str(), flags) != CURLUE_OK)
    return std::nullopt;
  const std::string scheme = Part(parts.get(), CURLUPART_SCHEME), query = Part(parts.get(), CURLUPART_QUERY);
  WebAddress address{.isSecure = scheme == "https" || scheme == "wss",
                     .host = Part(parts.get(), CURLUPART_HOST),
                     .port = Part(parts.get(), CURLUPART_PORT),
                     .path = Part(parts.get(), CURLUPART_PATH)};
  if (!query.empty()) address.path += "?" + query;
  if (address.host.empty() || (!address.isSecure && scheme != "http" && scheme != "ws")) return std::nullopt;
  return address;
}

std::string WebAddress::Server() const { return (isSecure ? "https://" : "") + host + (port.empty() ? "" : ":" + port); }

std::string WebAddress::ServerOf(const std::string& _address) {
  const std::optional<WebAddress> address = Read(_address);
  return address ? address->Server() : std::string();
}
