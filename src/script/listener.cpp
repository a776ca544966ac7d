#include "script/listener.hpp"

#include "core/data_storage.hpp"
#include "engine/scene/world.hpp"

namespace {
constexpr size_t Piece = 1024;  // frames, as sound cards ask for them

template <class Number>
void Write(std::ofstream& _file, Number _number) {
  _file.write(reinterpret_cast<const char*>(&_number), sizeof _number);
}

void WriteHead(std::ofstream& _file, uint32_t _bytes) {  // of a stereo wav with 16 bits
  _file.seekp(0);
  _file << "RIFF";
  Write<uint32_t>(_file, 36 + _bytes);
  _file << "WAVEfmt ";
  Write<uint32_t>(_file, 16);
  for (const uint16_t part : {1, 2}) Write(_file, part);
  for (const uint32_t part : {Clip::Rate, Clip::Rate * 4}) Write(_file, part);
  for (const uint16_t part : {4, 16}) Write(_file, part);
  _file << "data";
  Write(_file, _bytes);
}

ebur128_state* NewMeter() {
  ebur128_state* meter = ebur128_init(2, Clip::Rate, EBUR128_MODE_I | EBUR128_MODE_TRUE_PEAK);
  if (!meter) throw std::bad_alloc();
  return meter;
}
}

Listener::Listener() {
  for (Ear* ear : {&m_whole, &m_music, &m_effects}) ear->meter = NewMeter();
  m_whole.sounds.BeginEvent.Add(this, &Listener::OnBegin);
  Sounds::Use(this);
  DataStorage::Option_Sound::ApplyOption();
}

Listener::~Listener() {
  Sounds::Use(nullptr);
  for (Ear* ear : {&m_whole, &m_music, &m_effects}) ebur128_destroy(&ear->meter);
  if (!m_file.is_open()) return;
  constexpr int Head = 44;
  WriteHead(m_file, static_cast<uint32_t>(m_file.tellp()) - Head);
}

void Listener::WriteTo(const std::filesystem::path& _wav) {
  std::filesystem::create_directories(_wav.parent_path());
  m_file.open(_wav, std::ios::binary);
  WriteHead(m_file, 0);
}

Listener::Loudness Listener::Measure() {
  Loudness loudness{};
  ebur128_loudness_global(m_music.meter, &loudness.music);
  ebur128_loudness_global(m_effects.meter, &loudness.effects);
  double left = 0, right = 0;
  ebur128_true_peak(m_whole.meter, 0, &left);
  ebur128_true_peak(m_whole.meter, 1, &right);
  loudness.peak = 20 * std::log10(std::max(left, right));
  for (Ear* ear : {&m_whole, &m_music, &m_effects}) {
    ebur128_destroy(&ear->meter);
    ear->meter = NewMeter();
  }
  return loudness;
}

void Listener::ForEach(TrackPlayType _track, const std::function<void(Sounds&)>& _tell) {
  _tell(m_whole.sounds);
  _tell(_track == TrackPlayType::BGM ? m_music.sounds : m_effects.sounds);
}
void Listener::Play(TrackPlayType _track, const std::string& _clip, bool _isLoop, bool _isDuplicate, float _volume) {
  ForEach(_track, [&](Sounds& _sounds) { _sounds.Play(_track, _clip, _isLoop, _isDuplicate, _volume); });
}
void Listener::Stop(TrackPlayType _track) {
  ForEach(_track, [&](Sounds& _sounds) { _sounds.Stop(_track); });
}
void Listener::Pause(TrackPlayType _track, bool _isPaused) {
  ForEach(_track, [&](Sounds& _sounds) { _sounds.Pause(_track, _isPaused); });
}
void Listener::SetVolume(TrackPlayType _track, float _volume) {
  ForEach(_track, [&](Sounds& _sounds) { _sounds.SetVolume(_track, _volume); });
}

void Listener::OnBegin(TrackPlayType _track, std::string _clip) {
  if (_track == TrackPlayType::BGM && m_piece == _clip) m_begunAnew.insert(_clip);
  if (_track == TrackPlayType::BGM) m_piece = _clip;
  m_begun.push_back(std::move(_clip));
}

void Listener::OnLateFrame() {
  constexpr double PieceTime = static_cast<double>(Piece) / Clip::Rate;
  std::vector<float> stereo(Piece * 2);
  for (m_unheard += GetWorld().Time().realDelta; m_unheard >= PieceTime; m_unheard -= PieceTime)
    for (Ear* ear : {&m_music, &m_effects, &m_whole}) {
      ear->sounds.Mix(stereo);
      ebur128_add_frames_float(ear->meter, stereo.data(), Piece);
      if (ear != &m_whole || !m_file.is_open()) continue;
      for (const float sample : stereo) Write(m_file, static_cast<int16_t>(std::lround(std::clamp(sample, -1.f, 1.f) * 32767)));
    }
}
