#pragma once
#include <chrono>
#include <functional>
#include <string>

// A figure that the game should reach, measured by the program "bench". Each stands in a file beside this one:
//   static double EmptyFrame() { return Microseconds(1000, [&] { world.RunFrame(1 / 60.0); }); }
//   BENCH("an empty frame with 2,000 nodes", "us", 0, 0, EmptyFrame);   // needed, wished; 0 for none
struct Bench {
  const char* name;
  const char* unit;
  double needed;
  double wished;
  double (*measure)();
  static bool Add(Bench _bench);
};
#define BENCH(name, unit, needed, wished, measure) \
  [[maybe_unused]] static const bool measure##IsABench = Bench::Add({name, unit, needed, wished, measure})

// Nothing that was read, or left in memory, before or after. Throws std::runtime_error if it fails there.
double InOwnProcess(const std::function<double()>& _measure);

// How long one turn takes, as the best of five series: others use this computer, too.
template <class Work>
double Microseconds(int _times, Work&& _work) {
  double best = 1e300;
  for (int series = 0; series < 5; series++) {
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < _times; i++) _work();
    best = std::min(best, std::chrono::duration<double, std::micro>(std::chrono::steady_clock::now() - start).count() / _times);
  }
  return best;
}
