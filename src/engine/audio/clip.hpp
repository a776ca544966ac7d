#pragma once
#include <cstddef>
#include <memory>
#include <string>

// One hearing of a clip.
class ClipReader {
 public:
  virtual ~ClipReader() = default;
  virtual size_t Read(float* _stereo, size_t _frames) = 0;  // fewer than asked for: it has ended
  virtual void Rewind() = 0;
};

// A sound as its file holds it. Short sounds (wav) are unpacked once; music (ogg) while it plays, since a piece would fill
// a hundred megabytes. It may be heard several times at once.
class Clip {
 public:
  static constexpr int Rate = 44100;                           // frames a second, of all that is mixed
  static std::shared_ptr<const Clip> Load(std::string _file);  // its bytes; throws BadInput
  virtual ~Clip() = default;
  virtual std::unique_ptr<ClipReader> Open() const = 0;
};
