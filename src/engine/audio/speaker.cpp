#include "engine/audio/speaker.hpp"

#include "base/errors.hpp"

#include <SDL.h>

#include <cstring>

Speaker::Speaker(AudioManager& _sounds) : m_sounds(_sounds) {
  if (SDL_AudioInit(nullptr) == 0) Open();
  if (m_device) return;
  LogInfo(std::string("No sound: ") + SDL_GetError());
  SDL_AudioQuit();
  if (SDL_AudioInit("dummy") == 0) Open();
}

Speaker::~Speaker() {
  if (m_device) SDL_CloseAudioDevice(m_device);
  SDL_AudioQuit();
}

void Speaker::Open() {
  SDL_AudioSpec wanted{};
  wanted.freq = Clip::Rate;
  wanted.format = AUDIO_F32SYS;
  wanted.channels = 2;
  wanted.samples = 1024;
  wanted.callback = &Fill;
  wanted.userdata = this;
  m_device = SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0);
  if (m_device) SDL_PauseAudioDevice(m_device, 0);
}

void Speaker::Fill(void* _speaker, unsigned char* _out, int _bytes) {
  Speaker& self = *static_cast<Speaker*>(_speaker);
  self.m_piece.resize(static_cast<size_t>(_bytes) / sizeof(float));
  self.m_sounds.Mix(self.m_piece);
  std::memcpy(_out, self.m_piece.data(), static_cast<size_t>(_bytes));
}
