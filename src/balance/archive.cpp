#include "balance/archive.hpp"

#include "base/digest.hpp"
#include "base/errors.hpp"
#include "base/file.hpp"
#include "base/paths.hpp"
#include "base/record.hpp"
#include "base/settings.hpp"

#include <zip.h>

#include <memory>

namespace {
constexpr zip_uint64_t MostBytes = 256 << 20;  // all files together; real archives have one or two million
constexpr zip_uint64_t MostShrinking = 1100;   // no packing makes text smaller than that
constexpr size_t DigestBytes = 16;

RECORD(ArchiveSettings, Record, (std::string, password));

struct Discard {
  void operator()(zip_t* _zip) const { zip_discard(_zip); }
  void operator()(zip_file_t* _file) const { zip_fclose(_file); }
};
using Zip = std::unique_ptr<zip_t, Discard>;

std::string TextOf(zip_error_t& _error) {
  std::string text = zip_error_strerror(&_error);
  zip_error_fini(&_error);
  return text;
}

zip_source_t* Source(const void* _bytes, size_t _size) {
  zip_error_t error;
  zip_error_init(&error);
  zip_source_t* source = zip_source_buffer_create(_bytes, _size, 0, &error);
  if (!source) throw std::runtime_error(TextOf(error));
  return source;
}

Zip Open(zip_source_t* _source, int _flags) {
  zip_error_t error;
  zip_error_init(&error);
  Zip zip(zip_open_from_source(_source, _flags, &error));
  if (zip) return zip;
  zip_source_free(_source);
  throw BadInput("no archive: " + TextOf(error));
}

std::string ReadEntry(zip_t* _zip, const zip_stat_t& _entry) {
  const std::unique_ptr<zip_file_t, Discard> file(zip_fopen_index(_zip, _entry.index, 0));
  if (!file) throw BadInput(std::string(_entry.name) + ": " + zip_strerror(_zip));
  std::string content(_entry.size, '\0');
  for (size_t read = 0; read < content.size();) {
    const zip_int64_t count = zip_fread(file.get(), content.data() + read, content.size() - read);
    if (count <= 0) throw BadInput(std::string(_entry.name) + ": " + zip_file_strerror(file.get()));
    read += static_cast<size_t>(count);
  }
  char end;
  if (zip_fread(file.get(), &end, 1) != 0)
    throw BadInput(std::string(_entry.name) + ": damaged or longer than it says");  // checks the sum, too
  return content;
}
}

std::string Archive::Password() {
  const std::string password = ReadSettings<ArchiveSettings>(Paths::Config() / "archives.json").password;
  return password.empty() ? DefaultPassword : password;
}

Archive::Files Archive::Unpack(std::string_view _bytes, const std::string& _password) {
  if (_bytes.empty()) throw BadInput("no archive: it is empty");
  const Zip zip = Open(Source(_bytes.data(), _bytes.size()), ZIP_RDONLY | ZIP_CHECKCONS);
  if (zip_set_default_password(zip.get(), _password.c_str()) != 0) throw BadInput(zip_strerror(zip.get()));
  Files files;
  const zip_uint64_t most = std::min<zip_uint64_t>(MostBytes, _bytes.size() * MostShrinking);
  zip_uint64_t total = 0;
  const zip_int64_t count = zip_get_num_entries(zip.get(), 0);
  for (zip_int64_t i = 0; i < count; i++) {
    zip_stat_t entry;
    if (zip_stat_index(zip.get(), static_cast<zip_uint64_t>(i), ZIP_FL_ENC_UTF_8, &entry) != 0 || !(entry.valid & ZIP_STAT_SIZE))
      throw BadInput("an entry without its size");
    const std::string path = entry.name, name = path.substr(path.rfind('/') + 1);
    if (name.empty()) continue;  // a folder
    if (entry.size > most || (total += entry.size) > most) throw BadInput("an archive that is far too large");
    files[name] = ReadEntry(zip.get(), entry);
  }
  return files;
}

std::string Archive::Pack(const Files& _files, const std::string& _password) {
  zip_source_t* target = Source(nullptr, 0);
  zip_source_keep(target);  // closing the archive gives one reference back
  const std::unique_ptr<zip_source_t, decltype(&zip_source_free)> kept(target, &zip_source_free);
  Zip zip = Open(target, ZIP_CREATE | ZIP_TRUNCATE);
  const auto check = [&](bool _isRight) {
    if (!_isRight) throw std::runtime_error(zip_strerror(zip.get()));
  };
  for (const auto& [name, content] : _files) {
    zip_source_t* source = zip_source_buffer(zip.get(), content.data(), content.size(), 0);
    const zip_int64_t index = source ? zip_file_add(zip.get(), name.c_str(), source, ZIP_FL_ENC_UTF_8) : -1;
    check(index >= 0);
    check(zip_file_set_encryption(zip.get(), static_cast<zip_uint64_t>(index), ZIP_EM_AES_128, _password.c_str()) == 0);
  }
  check(zip_close(zip.get()) == 0);
  (void)zip.release();  // closing has freed it

  if (zip_source_open(target) != 0) throw std::runtime_error("a packed archive cannot be read back");
  std::string bytes;
  char block[65536];
  for (zip_int64_t read; (read = zip_source_read(target, block, sizeof block)) > 0;) bytes.append(block, static_cast<size_t>(read));
  zip_source_close(target);
  return bytes;
}

std::string Archive::PackOnce(const Files& _files, const std::string& _password, const std::filesystem::path& _kept) {
  // What the archive holds is noted beside it: to unpack it each time would take most of a server's start.
  const std::filesystem::path note = _kept.string() + ".holds";
  std::string all = _password;
  for (const auto& [name, content] : _files) all += '\0' + name + '\0' + content;
  const std::string digest = Sha256(all);
  std::optional<std::string> kept = ReadFileIfThere(_kept);
  if (kept && ReadFileIfThere(note) == digest + Md5(*kept)) return std::move(*kept);
  std::string archive = Pack(_files, _password);
  WriteFile(_kept, archive);
  WriteFile(note, digest + Md5(archive));
  return archive;
}

std::string Archive::WithDigest(std::string _archive) {
  const std::string digest = Md5(_archive);
  for (size_t i = 0; i < digest.size(); i += 2) _archive += static_cast<char>(std::stoi(digest.substr(i, 2), nullptr, 16));
  return _archive;
}
Archive::Checked Archive::CheckDigest(std::string_view _reply) {
  if (_reply.size() <= DigestBytes) throw BadInput("no archive: it is too short");
  const std::string_view archive = _reply.substr(0, _reply.size() - DigestBytes);
  const std::string digest = ToHex(_reply.substr(archive.size()));
  if (Md5(archive) != digest) throw BadInput("no archive: its digest is another");
  return {archive, digest};
}

Archive::Files Archive::ReadTables(const std::filesystem::path& _folder) {
  std::error_code error;
  Files files;
  for (const auto& entry : std::filesystem::directory_iterator(_folder, error))
    if (entry.path().extension() == ".csv") files[entry.path().filename()] = ReadFile(entry.path());
  if (error) throw FileError(_folder.string() + ": " + error.message());
  return files;
}

Archive::Files Archive::ReadTexts(const std::filesystem::path& _folder, const std::string& _language) {
  const std::optional<std::string> texts = ReadFileIfThere(_folder / ("Lang" + _language + ".csv"));
  return {{"Lang" + _language + ".csv", texts ? *texts : ReadFile(_folder / "LangEN.csv")},
          {"LangProhibit.csv", ReadFile(_folder / "LangProhibit.csv")}};
}
