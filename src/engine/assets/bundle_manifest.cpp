#include "engine/assets/bundle_manifest.hpp"

#include "base/digest.hpp"
#include "base/errors.hpp"
#include "base/numbers.hpp"
#include "base/paths.hpp"

namespace {
std::string_view TakeUntil(char _end, std::string_view& _text) {
  const std::string_view part = _text.substr(0, _text.find(_end));
  _text.remove_prefix(std::min(_text.size(), part.size() + 1));
  return part;
}
}

int64_t BundleManifest::Size() const { return ParseNumber<int64_t>(bytes).value_or(-1); }

bool BundleManifest::Fits(std::string_view _content) const {
  if (int64_t(_content.size()) != Size()) return false;
  const bool isDigest = hash.size() == 64 && hash.find_first_not_of("0123456789abcdef") == hash.npos;
  return !isDigest || Sha256(_content) == hash;
}

std::vector<BundleManifest> BundleManifest::Read(std::string_view _text, const std::filesystem::path& _folder, bool _isBuiltIn) {
  std::vector<BundleManifest> list;
  std::unordered_map<std::string, size_t> places;
  while (!_text.empty()) {
    std::string_view line = TakeUntil('\n', _text);
    if (line.ends_with('\r')) line.remove_suffix(1);
    if (std::ranges::count(line, ',') < 2) continue;
    const std::string name(TakeUntil(',', line)), bytes(TakeUntil(',', line)), hash(TakeUntil(',', line));
    BundleManifest entry{name, bytes, hash, _isBuiltIn, _folder / name};
    if (!Paths::IsInside(name) || !name.ends_with(".pu") || entry.Size() < 0) {
      LogError("the list of bundles has a line that cannot be used: " + name + "," + bytes);
      continue;
    }
    const auto [place, isNew] = places.emplace(name, list.size());
    if (isNew) list.push_back(std::move(entry));
    else list[place->second] = std::move(entry);  // the last line of a name counts
  }
  return list;
}
