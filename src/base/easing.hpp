#pragma once

// How a value gets from one place to the next.
enum class Easing { Straight, In, Out, Both, Step };

// The way it has made after this share of its time. Step stays where it is until the end.
inline float Eased(Easing _easing, float _share) {
  const float rest = 1 - _share;
  switch (_easing) {
    case Easing::In: return _share * _share;
    case Easing::Out: return 1 - rest * rest;
    case Easing::Both: return _share < 0.5f ? 2 * _share * _share : 1 - 2 * rest * rest;
    case Easing::Step: return _share < 1 ? 0.f : 1.f;
    default: return _share;
  }
}
