#include "bench.hpp"
#include "engine/scene/world.hpp"

namespace {
class Still : public Component {
  FIELDS(Still, Component);
};
class Moving : public Component {
  void OnFrame() override { m_frames++; }
  FIELDS(Moving, Component, (int32_t, m_frames));
};

struct Crowd {  // 2,000 nodes with a component each
  World world;
  Node& screen = world.Root().AddChild("screen");
  Crowd() {
    for (int row = 0; row < 100; row++) {
      Node& parent = screen.AddChild("row");
      for (int cell = 0; cell < 20; cell++) parent.AddChild("cell").Add<Still>();
    }
  }
  double Frame() {
    return Microseconds(20000, [&] { world.RunFrame(1 / 60.0); });
  }
};

double EmptyFrame() { return Crowd().Frame(); }
BENCH("frame: nothing moves, 2,000 nodes", "us", 0, 0, EmptyFrame);

double BusyFrame() {
  Crowd crowd;
  for (int i = 0; i < 200; i++) crowd.screen.AddChild("moving").Add<Moving>();
  return crowd.Frame();
}
BENCH("frame: 200 of 2,200 nodes move", "us", 0, 0, BusyFrame);

double HideAndShow() {
  Crowd crowd;
  return Microseconds(200, [&] { crowd.screen.SetActive(false), crowd.screen.SetActive(true); });
}
BENCH("hide and show 2,000 nodes", "us", 0, 0, HideAndShow);
}
