#include "base/errors.hpp"
#include "base/file.hpp"
#include "base/paths.hpp"
#include "engine/assets/resource_manager.hpp"
#include "engine/audio/speaker.hpp"

#include <gtest/gtest.h>

#include <thread>

namespace {
constexpr size_t Piece = 1024;  // frames

// A wav file: mono, 16 bit, one value all the time.
std::string Tone(size_t _frames, int16_t _value) {
  const auto number = [](uint32_t _number, size_t _size) { return std::string(reinterpret_cast<const char*>(&_number), _size); };
  const auto size = static_cast<uint32_t>(_frames * 2);
  std::string file = "RIFF" + number(36 + size, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) + number(Clip::Rate, 4) +
                     number(Clip::Rate * 2, 4) + number(2, 2) + number(16, 2) + "data" + number(size, 4);
  for (size_t i = 0; i < _frames; i++) file += number(static_cast<uint16_t>(_value), 2);
  return file;
}

std::optional<std::string> FindTone(PathType _folder, const std::string& _name, const std::string&) {
  if (_folder == PathType::sounds_bgm) return Tone(Piece * 100, 16384);
  if (_name == "short") return Tone(Piece * 3 / 2, 8192);
  if (_name == "damaged") return "RIFF0000WAVE";
  return std::nullopt;
}

class AudioTest : public testing::Test {
 protected:
  AudioTest() : m_log(SetErrorLog([this](const std::string& _line) { errors += _line + "\n"; })) {}
  ~AudioTest() override {
    SetErrorLog(m_log);
    EXPECT_EQ(errors, "");
  }
  float Hear() {  // the level at the end of the next piece
    std::vector<float> stereo(Piece * 2);
    manager.Mix(stereo);
    EXPECT_EQ(stereo[Piece * 2 - 1], stereo[Piece * 2 - 2]);
    return std::round(stereo.back() * 1000) / 1000;
  }
  AudioManager manager{&FindTone};
  std::string errors;

 private:
  LogTarget m_log;
};

TEST_F(AudioTest, VolumesOfTrackAndSoundMultiply) {
  manager.SetVolume(TrackPlayType::BGM, 0.5f);
  manager.Play(TrackPlayType::BGM, "any", true, false, 0.5f);
  EXPECT_EQ(Hear(), 0.125f);
  manager.SetVolume(TrackPlayType::BGM, 0);
  Hear();
  EXPECT_EQ(Hear(), 0);
  manager.SetVolume(TrackPlayType::BGM, 1);
  Hear();
  EXPECT_EQ(Hear(), 0.25f);
  for (int i = 0; i < 250; i++) Hear();
  EXPECT_EQ(Hear(), 0.25f) << "a loop goes on";
  manager.Stop(TrackPlayType::BGM);
  Hear();
  EXPECT_EQ(Hear(), 0);
}

TEST_F(AudioTest, SourcesAreUsedAgain) {
  const auto play = [&](bool _isDuplicate) { manager.Play(TrackPlayType::SFX, "short", false, _isDuplicate); };
  play(false);
  Hear();
  play(true);
  EXPECT_EQ(manager.CountSources(TrackPlayType::SFX), 1u);
  Hear();
  play(false);
  EXPECT_EQ(manager.CountSources(TrackPlayType::SFX), 2u);
  for (int i = 0; i < 3; i++) Hear();
  play(false);
  Hear();
  play(false);
  EXPECT_EQ(manager.CountSources(TrackPlayType::SFX), 2u);
}

TEST_F(AudioTest, NothingSoundsTwiceInOneMoment) {
  for (int i = 0; i < 3; i++) manager.Play(TrackPlayType::SFX, "short");
  EXPECT_EQ(Hear(), 0.25f);
}

TEST_F(AudioTest, MusicGoesOnWhenItIsAskedForAgain) {
  manager.Play(TrackPlayType::BGM, "stage", true);
  Hear();
  for (int i = 0; i < 2; i++) manager.Play(TrackPlayType::BGM, "stage", true, false, 0.1f);
  Hear();
  EXPECT_EQ(Hear(), 0.5f);
  manager.Play(TrackPlayType::BGM, "dungeon", true, false, 0.5f);
  Hear();
  EXPECT_EQ(Hear(), 0.25f) << "another piece ends the last one";
}

TEST_F(AudioTest, APausedTrackTakesNoNewSounds) {
  for (const TrackPlayType track : {TrackPlayType::BGM, TrackPlayType::SFX}) manager.Pause(track, true);
  manager.Play(TrackPlayType::SFX, "short");
  manager.Play(TrackPlayType::BGM, "any", true);
  EXPECT_EQ(Hear(), 0);
  for (const TrackPlayType track : {TrackPlayType::BGM, TrackPlayType::SFX}) manager.Pause(track, false);
  EXPECT_EQ(Hear(), 0.5f) << "the music began late, the blow is forgotten";
}

TEST_F(AudioTest, LoudMomentsStayBelowTheCeiling) {
  manager.Play(TrackPlayType::BGM, "any", true, false, 5);
  EXPECT_GT(Hear(), 0.8f);
  EXPECT_LE(Hear(), 0.85f);
}

TEST_F(AudioTest, PausedSoundsGoOn) {
  manager.Play(TrackPlayType::BGM, "any", true);
  manager.Pause(TrackPlayType::BGM, true);
  Hear();
  EXPECT_EQ(Hear(), 0);
  manager.Pause(TrackPlayType::BGM, false);
  EXPECT_EQ(Hear(), 0.5f);
  EXPECT_EQ(manager.CountSources(TrackPlayType::BGM), 1u);
}

TEST_F(AudioTest, WhatCannotBeReadStaysSilent) {
  for (const char* clip : {"", "missing", "damaged", "damaged"}) manager.Play(TrackPlayType::SFX, clip);
  manager.Play(TrackPlayType::NONE, "short");
  manager.Stop(TrackPlayType::End);
  EXPECT_EQ(manager.CountSources(TrackPlayType::SFX), 0u);
  EXPECT_TRUE(errors.starts_with("the sound damaged: ")) << errors;
  EXPECT_EQ(std::ranges::count(errors, '\n'), 1);
  errors.clear();
}

TEST(AudioManagerTest, ANewerBundleBringsNewSounds) {
  int16_t value = 8192;
  AudioManager manager([&](PathType, const std::string&, const std::string&) { return Tone(Piece * 3, value); });
  const auto hear = [&] {
    std::vector<float> stereo(Piece * 2);
    manager.Mix(stereo);
    return stereo.back();
  };
  manager.Play(TrackPlayType::SFX, "click");
  value = 16384;
  ResourceManager::OnChangeBundleEvent.Raise("sounds/bgm.pu");
  manager.Play(TrackPlayType::SFX, "click", false, true);
  EXPECT_EQ(hear(), 0.25f);
  ResourceManager::OnChangeBundleEvent.Raise("sounds/sfx.pu");
  EXPECT_EQ(hear(), 0.25f) << "what sounds plays on";
  manager.Stop(TrackPlayType::SFX);
  hear();
  manager.Play(TrackPlayType::SFX, "click");
  EXPECT_EQ(hear(), 0.5f);
}

TEST_F(AudioTest, SoundsEndWithoutASoundCard) {
  const Speaker speaker(manager);
  manager.Play(TrackPlayType::SFX, "short");
  std::this_thread::sleep_for(std::chrono::milliseconds(200));
  manager.Play(TrackPlayType::SFX, "short");
  EXPECT_EQ(manager.CountSources(TrackPlayType::SFX), 1u);
}

// Each byte of a file may be wrong: the clip is refused or sounds odd, and nothing worse.
TEST(ClipTest, DamagedMusicDoesNoHarm) {
  const std::string whole = ReadFile(Paths::Content() / "sound/sounds_bgm/BGM_Title.ogg").substr(0, 60000);
  std::vector<float> piece(Piece * 2);
  for (size_t place = 0; place < whole.size(); place += 997) {
    std::string damaged = whole;
    damaged[place] = static_cast<char>(damaged[place] + 1);
    try {
      const std::unique_ptr<ClipReader> reader = Clip::Load(damaged)->Open();
      for (int i = 0; i < 20; i++) reader->Read(piece.data(), Piece);
      reader->Rewind();
    } catch (const BadInput&) {}
  }
  EXPECT_THROW(Clip::Load("OggS"), BadInput);
  EXPECT_THROW(Clip::Load(""), BadInput);
}
}
