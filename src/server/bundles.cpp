#include "server/bundles.hpp"

#include "base/file.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

namespace Server {

namespace {

constexpr std::string_view Folder = "bundles/";

bool IsPlainName(std::string_view _name) {
  return !_name.empty() && !_name.starts_with('.') &&
         _name.find_first_not_of("abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789_-.") == _name.npos;
}
bool IsPlainPath(std::string_view _path) {
  const size_t slash = _path.find('/');
  return slash == _path.npos ? IsPlainName(_path) : IsPlainName(_path.substr(0, slash)) && IsPlainPath(_path.substr(slash + 1));
}

}

WebAnswer ServeBundle(const WebRequest& _request) {
  if (!_request.path.starts_with(Folder)) return {.status = 404};
  const std::string_view name = _request.path.substr(Folder.size());
  if (!IsPlainPath(name)) return {.status = 404};
  std::optional<std::string> file = ReadFileIfThere(Paths::Packed() / Folder / name);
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
