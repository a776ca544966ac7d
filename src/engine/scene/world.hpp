#pragma once
#include "engine/scene/node.hpp"

struct FrameTime {
  uint64_t count[Wait::MomentCount] = {};  // frames, fixed steps and ends of frames so far
  double gameSeconds = 0;                  // scaled, without the time lost in stalls
  double realSeconds = 0;
  double delta = 0;  // of this frame, scaled
  double realDelta = 0;
};

// The scene tree and its frame loop. It never reads a clock: the window's loop passes the time that went by, the
// headless driver and tests pass 1/60.
class World {
 public:
  World();
  ~World();
  World(const World&) = delete;
  World& operator=(const World&) = delete;

  static World& Current();  // the one that managers live in; throws NullReference where none is

  Node& Root() { return *m_root; }
  const FrameTime& Time() const { return m_time; }
  void RunFrame(double _realSeconds);

  double fixedStep = 0.017;
  double timeScale = 1;

  // Where the other layers join the frame.
  Event<> InputEvent;      // first of all: pointer, keys, interface
  Event<> SchedulerEvent;  // in each fixed step before the hooks: named updates, timers
  Event<> DrawEvent;       // layout of what changed, then drawing

 private:
  friend class Node;
  friend class Component;
  using Hook = void (Component::*)();
  struct PhaseList {
    Component::FrameHook mark;
    const char* name;
    Hook hook;
    std::vector<Component*> components;
  };

  void Enter(Component& _component);
  void Leave(Component& _component);
  void FreeLater(std::unique_ptr<Object> _object) { m_destroyed.push_back(std::move(_object)); }
  RoutineHandle Start(const Component& _host, Routine _routine);
  void StopRoutines(const Component& _host);

  void StartPending();
  void RunPhase(PhaseList& _list);
  void RunRoutines(Wait::Moment _moment);
  bool FreeRoutines();
  void FreeDestroyed();

  static inline World* s_current = nullptr;
  FrameTime m_time;
  double m_unstepped = 0;
  PhaseList m_fixedStep, m_frame, m_lateFrame;
  std::vector<Ref<Component>> m_unstarted;
  std::vector<std::unique_ptr<RunningRoutine>> m_routines;
  std::vector<std::unique_ptr<Object>> m_destroyed;
  std::unique_ptr<Node> m_root;
};
