#include "engine/audio/clip.hpp"

#include "base/errors.hpp"

#include <SDL.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <cstring>
#include <vector>

namespace {
using Samples = std::vector<float>;

class SampleReader : public ClipReader {
 public:
  explicit SampleReader(std::shared_ptr<const Samples> _samples) : m_samples(std::move(_samples)) {}
  size_t Read(float* _stereo, size_t _frames) override {
    const size_t count = std::min(_frames * 2, m_samples->size() - m_next);
    std::copy_n(m_samples->begin() + static_cast<std::ptrdiff_t>(m_next), count, _stereo);
    m_next += count;
    return count / 2;
  }
  void Rewind() override { m_next = 0; }

 private:
  std::shared_ptr<const Samples> m_samples;
  size_t m_next = 0;
};

class ShortClip : public Clip {
 public:
  explicit ShortClip(const std::string& _wav) {
    SDL_AudioSpec form{};
    Uint8* bytes = nullptr;
    Uint32 length = 0;
    if (!SDL_LoadWAV_RW(SDL_RWFromConstMem(_wav.data(), static_cast<int>(_wav.size())), 1, &form, &bytes, &length))
      throw BadInput(SDL_GetError());
    const std::unique_ptr<Uint8, decltype(&SDL_FreeWAV)> whole(bytes, &SDL_FreeWAV);
    const std::unique_ptr<SDL_AudioStream, decltype(&SDL_FreeAudioStream)> stream(
        SDL_NewAudioStream(form.format, form.channels, form.freq, AUDIO_F32SYS, 2, Rate), &SDL_FreeAudioStream);
    if (!stream || SDL_AudioStreamPut(stream.get(), bytes, static_cast<int>(length)) || SDL_AudioStreamFlush(stream.get()))
      throw BadInput(SDL_GetError());
    Samples samples(static_cast<size_t>(SDL_AudioStreamAvailable(stream.get())) / sizeof(float));
    SDL_AudioStreamGet(stream.get(), samples.data(), static_cast<int>(samples.size() * sizeof(float)));
    m_samples = std::make_shared<const Samples>(std::move(samples));
  }
  std::unique_ptr<ClipReader> Open() const override { return std::make_unique<SampleReader>(m_samples); }

 private:
  std::shared_ptr<const Samples> m_samples;
};

class OggReader : public ClipReader {
 public:
  explicit OggReader(std::shared_ptr<const std::string> _file) : m_file(std::move(_file)) {
    if (ov_open_callbacks(this, &m_ogg, nullptr, 0, {&Feed, &Seek, nullptr, &Tell})) throw BadInput("no ogg file");
    if (ov_info(&m_ogg, -1)->rate == Clip::Rate) return;
    ov_clear(&m_ogg);
    throw BadInput("music needs 44,100 samples a second");
  }
  ~OggReader() override { ov_clear(&m_ogg); }
  OggReader(const OggReader&) = delete;
  OggReader& operator=(const OggReader&) = delete;

  size_t Read(float* _stereo, size_t _frames) override {
    size_t done = 0;
    while (done < _frames) {
      float** channels = nullptr;
      int part = 0;
      const long count = ov_read_float(&m_ogg, &channels, static_cast<int>(_frames - done), &part);
      if (count == OV_HOLE) continue;  // damaged bytes cost their moment
      if (count <= 0) break;
      const int right = ov_info(&m_ogg, -1)->channels > 1;
      for (long i = 0; i < count; i++, done++) {
        _stereo[done * 2] = channels[0][i];
        _stereo[done * 2 + 1] = channels[right][i];
      }
    }
    return done;
  }
  void Rewind() override { ov_pcm_seek(&m_ogg, 0); }

 private:
  static size_t Feed(void* _out, size_t _size, size_t _count, void* _self) {
    OggReader& self = *static_cast<OggReader*>(_self);
    const size_t count = std::min(_size * _count, self.m_file->size() - self.m_next);
    std::memcpy(_out, self.m_file->data() + self.m_next, count);
    self.m_next += count;
    return count / _size;
  }
  static int Seek(void* _self, ogg_int64_t _offset, int _from) {
    OggReader& self = *static_cast<OggReader*>(_self);
    const size_t base = _from == SEEK_SET ? 0 : _from == SEEK_CUR ? self.m_next : self.m_file->size();
    const ogg_int64_t place = static_cast<ogg_int64_t>(base) + _offset;
    if (place < 0 || place > static_cast<ogg_int64_t>(self.m_file->size())) return -1;
    self.m_next = static_cast<size_t>(place);
    return 0;
  }
  static long Tell(void* _self) { return static_cast<long>(static_cast<OggReader*>(_self)->m_next); }

  std::shared_ptr<const std::string> m_file;
  size_t m_next = 0;
  OggVorbis_File m_ogg{};
};

class LongClip : public Clip {
 public:
  explicit LongClip(std::string _ogg) : m_file(std::make_shared<const std::string>(std::move(_ogg))) { const OggReader check(m_file); }
  std::unique_ptr<ClipReader> Open() const override { return std::make_unique<OggReader>(m_file); }

 private:
  std::shared_ptr<const std::string> m_file;
};
}

std::shared_ptr<const Clip> Clip::Load(std::string _file) {
  if (_file.starts_with("OggS")) return std::make_shared<LongClip>(std::move(_file));
  return std::make_shared<ShortClip>(_file);
}
