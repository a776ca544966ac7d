#include "server/web/bundles.hpp"

#include "base/errors.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

#include <filesystem>
#include <fstream>

namespace Server {

namespace {

// Where the rest of a file begins that is asked for as "bytes=123-"; 0 for all other wishes.
int64_t BeginOf(std::string_view _range) {
  constexpr std::string_view unit = "bytes=";
  if (!_range.starts_with(unit) || !_range.ends_with('-')) return 0;
  return std::max(ParseNumber<int64_t>(_range.substr(unit.size(), _range.size() - unit.size() - 1)).value_or(0), int64_t{0});
}

}

// The file is open from here on: a build that puts another one in its place hurts nobody.
WebAnswer ServeBundle(const WebRequest& _request) {
  if (!_request.path.starts_with("bundles/") || !Paths::IsInside(_request.path)) return {.status = 404};
  const std::filesystem::path path = Paths::Packed() / _request.path;
  std::error_code error;
  if (!std::filesystem::is_regular_file(path, error)) return {.status = 404};
  const auto file = std::make_shared<std::ifstream>(path, std::ios::binary | std::ios::ate);
  const int64_t size = file->tellg(), begin = BeginOf(_request.range);
  if (!*file) {
    LogError(path.string() + " cannot be read");
    return {.status = 404};
  }
  if (begin > 0 && begin >= size) return {.status = 416, .range = "bytes */" + std::to_string(size)};
  file->seekg(begin);
  WebAnswer answer{.type = "application/octet-stream", .file = file, .fileBytes = static_cast<uint64_t>(size - begin)};
  if (begin > 0) {
    answer.status = 206;
    answer.range = "bytes " + std::to_string(begin) + "-" + std::to_string(size - 1) + "/" + std::to_string(size);
  }
  return answer;
}

}
