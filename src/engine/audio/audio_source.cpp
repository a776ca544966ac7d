#include "engine/audio/audio_source.hpp"

#include <utility>

namespace {
// Adds what the reader gives, while the volume moves from one value to the other. False at its end.
bool Add(std::vector<float>& _stereo, ClipReader& _reader, bool _isLoop, float _from, float _to) {
  thread_local std::vector<float> piece;
  piece.assign(_stereo.size(), 0);
  const size_t frames = _stereo.size() / 2;
  size_t done = _reader.Read(piece.data(), frames);
  while (_isLoop && done < frames) {
    _reader.Rewind();
    const size_t count = _reader.Read(piece.data() + done * 2, frames - done);
    if (count == 0) break;
    done += count;
  }
  const float step = (_to - _from) / static_cast<float>(frames);
  for (size_t i = 0; i < done; i++, _from += step) {
    _stereo[i * 2] += piece[i * 2] * _from;
    _stereo[i * 2 + 1] += piece[i * 2 + 1] * _from;
  }
  return done == frames;
}
}

void AudioSource::Play(std::shared_ptr<const Clip> _clip, bool _isLoop, float _volume) {
  Stop();
  m_clip = std::move(_clip);
  m_reader = m_clip->Open();
  m_isLoop = _isLoop;
  m_volume = _volume;
  m_isNew = true;
}

void AudioSource::Stop() {
  if (m_reader && m_heard > 0) {
    m_ending = std::move(m_reader);
    m_endingHeard = m_heard;
  }
  m_reader = nullptr;
  m_heard = 0;
}

void AudioSource::Mix(std::vector<float>& _stereo, float _trackVolume) {
  if (m_ending) Add(_stereo, *m_ending, false, m_endingHeard, 0);
  m_ending = nullptr;
  if (!m_reader || (m_isPaused && m_heard == 0)) return;
  const float wanted = m_isPaused ? 0 : m_volume * _trackVolume;
  if (std::exchange(m_isNew, false)) m_heard = wanted;
  if (!Add(_stereo, *m_reader, m_isLoop, m_heard, wanted)) m_reader = nullptr;
  m_heard = wanted;
}
