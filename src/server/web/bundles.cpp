#include "server/web/bundles.hpp"

#include "base/file.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

namespace Server {

WebAnswer ServeBundle(const WebRequest& _request) {
  if (!_request.path.starts_with("bundles/") || !Paths::IsInside(_request.path)) return {.status = 404};
  std::optional<std::string> file = ReadFileIfThere(Paths::Packed() / _request.path);
  if (!file) return {.status = 404};
  WebAnswer answer{.body = std::move(*file), .type = "application/octet-stream"};
  constexpr std::string_view unit = "bytes=";
  if (!_request.range.starts_with(unit)) return answer;
  const std::string_view range = _request.range.substr(unit.size());
  const std::optional<int64_t> from = ParseNumber<int64_t>(range.substr(0, range.find('-')));  // "123-": all the rest
  const size_t size = answer.body.size();
  if (!from || *from < 0 || !range.ends_with('-')) return answer;
  if (static_cast<size_t>(*from) >= size) return {.status = 416, .range = "bytes */" + std::to_string(size)};
  answer.status = 206;
  answer.range = "bytes " + std::to_string(*from) + "-" + std::to_string(size - 1) + "/" + std::to_string(size);
  answer.body.erase(0, static_cast<size_t>(*from));
  return answer;
}

}
