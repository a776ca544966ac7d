#include "balance/archive.hpp"
#include "balance/index/table_manager.hpp"
#include "base/paths.hpp"
#include "battle/basics/basic_player.hpp"
#include "battle/battle_manager.hpp"
#include "bench.hpp"
#include "core/restart.hpp"
#include "engine/draw/display.hpp"
#include "engine/scene/world.hpp"
#include "ui/battle/battle_scene.hpp"
#include "ui/framework/gui_manager.hpp"

namespace {
// A stage in full swing, shown in an unseen window.
class Fight {
 public:
  Fight() {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("LP_NUM_THREADS", "2", 0);
    TableManager::Initialize(Archive::ReadTables(Paths::Content() / "balance"));
    GuiManager::Instance().GetCanvas(GuiLayer::Layer1).GetNode().AddChild("battle").Add<BattleScene>();
    BattleManager& battle = BattleManager::Instance();
    battle.CurrentNumber = 10;
    battle.SetBattle(ContentsType::Stage, BasicPlayer(TeamForce::Force1, {1001, 1002, 1003}, 30));
    battle.spawn.SpawnInit(ContentsType::Stage, 10);
    for (int i = 0; i < 600; i++) m_world.RunFrame(1 / 60.0);
  }
  ~Fight() { ReleaseManagers(); }
  double Frame() {
    return Microseconds(500, [&] { m_world.RunFrame(1 / 60.0); });
  }

 private:
  World m_world;
};

double UnseenFrame() { return Fight().Frame(); }
BENCH("frame: a fight that nobody sees", "us", 0, 0, UnseenFrame);

double DrawnFrame() {
  Fight fight;
  Display display("fight", 1280, 720);
  display.SetShown();
  return fight.Frame() / 1000;
}
BENCH("frame: a fight, software drawing at 1280 x 720", "ms", 16, 8, DrawnFrame);
}
