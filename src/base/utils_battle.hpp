#pragma once
#include "base/vector2.hpp"

// The arithmetic of battles. Positions, distances and rates pass through these, with the same result on every computer.
namespace UtilsBattle {
// Halves go away from zero.
float RoundDotTwo(float _value);
float RoundDotThree(float _value);
double RoundDotTwo(double _value);
double RoundDotThree(double _value);
}
