#pragma once
#include "base/utils_battle.hpp"

// What makes a unit hit harder, apart by what it depends on. Percentages add up; those of the stats named Plus multiply the sum.
struct DamageBonuses {
  struct Bonus {
    double percent = 0, plus = 0;
  };
  Bonus always, skill, element, target;
  double style = 0;  // on top of it all

  double Total() const {
    const double sum = 1 + always.percent + skill.percent + element.percent + target.percent;
    return UtilsBattle::RoundDotThree((1 + always.plus) * ((1 + target.plus) * ((1 + element.plus) * ((1 + skill.plus) * sum)))) + style;
  }
};
