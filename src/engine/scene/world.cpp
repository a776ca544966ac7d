#include "engine/scene/world.hpp"

#include "engine/scene/opt.hpp"

#include <algorithm>

namespace {
constexpr double LongestFrame = 0.17;  // after a stall the game goes on where it was; before scaling, so that fast fights stay fast
bool s_isForNowhere = false;           // the next world is that of missing parts, where nobody lives
}

World::World()
    : m_fixedStep{Component::HasFixedStep, "OnFixedStep", &Component::OnFixedStep, {}},
      m_frame{Component::HasFrame, "OnFrame", &Component::OnFrame, {}},
      m_lateFrame{Component::HasLateFrame, "OnLateFrame", &Component::OnLateFrame, {}},
      m_root(new Node(*this, "root", true)) {
  m_root->Update();
  if (!s_isForNowhere) s_current = this;
}

Node& NewNowhereNode() {
  static Node* off = nullptr;  // its world is never destroyed: static objects may still ask for it
  if (!off) {
    s_isForNowhere = true;
    off = &(new World)->Root().AddChild("off", false);
    s_isForNowhere = false;
  }
  return off->AddChild("nowhere");
}

World& World::Current() {
  if (!s_current) ThrowNullReference(typeid(World));
  return *s_current;
}

World::~World() {
  m_root->m_isActive = false;
  m_root->DisableAll();
  m_root->EndAll();
  FreeDestroyed();
  if (s_current == this) s_current = nullptr;
}

void World::RunFrame(double _realSeconds) {
  m_time.count[Wait::Frame]++;
  m_time.realDelta = _realSeconds;
  m_time.realSeconds += _realSeconds;
  m_time.delta = std::min(_realSeconds, LongestFrame) * timeScale;
  m_time.gameSeconds += m_time.delta;
  InputEvent.Raise();

  m_unstepped += m_time.delta;
  int steps = static_cast<int>(m_unstepped / fixedStep + 1e-6);  // 0.17 s are ten steps, whatever the last bit says
  m_unstepped -= steps * fixedStep;
  while (steps-- > 0) {
    m_time.count[Wait::FixedStep]++;
    SchedulerEvent.Raise();
    RunPhase(m_fixedStep);
    RunRoutines(Wait::FixedStep);
  }

  RunPhase(m_frame);
  RunRoutines(Wait::Frame);
  RunPhase(m_lateFrame);

  StartPending();
  DrawEvent.Raise();

  m_time.count[Wait::EndOfFrame]++;
  RunRoutines(Wait::EndOfFrame);
  FreeDestroyed();
}

void World::Enter(Component& _component) {
  if (!_component.m_isStarted) m_unstarted.push_back(&_component);
  for (PhaseList* list : {&m_fixedStep, &m_frame, &m_lateFrame})
    if (_component.FrameHooks() & list->mark) list->components.push_back(&_component);
}

void World::Leave(Component& _component) {
  for (PhaseList* list : {&m_fixedStep, &m_frame, &m_lateFrame})
    if (_component.FrameHooks() & list->mark) std::erase(list->components, &_component);
}

void World::StartPending() {
  for (size_t i = 0; i < m_unstarted.size(); i++) {  // a start may show further components
    Component* component = m_unstarted[i].Get();
    if (!component || !component->m_isEnabled || std::exchange(component->m_isStarted, true)) continue;
    Guard(*component, "OnStarted", [&] { component->OnStarted(); });
  }
  m_unstarted.clear();
}

void World::RunPhase(PhaseList& _list) {
  StartPending();
  if (_list.components.empty()) return;
  for (Component* component : std::vector<Component*>(_list.components))
    if (component->m_isEnabled) Guard(*component, _list.name, [&] { (component->*_list.hook)(); });
}

RoutineHandle World::Start(const Component& _host, Routine _routine) {
  RunningRoutine* routine = m_routines.emplace_back(std::make_unique<RunningRoutine>(_host, std::move(_routine))).get();
  Guard(_host, "routine", [&] { routine->Step(); });
  return RoutineHandle(routine);
}

void World::StopRoutines(const Component& _host) {
  for (const auto& routine : m_routines)
    if (routine->Host() == &_host) routine->Stop();
}

void World::RunRoutines(Wait::Moment _moment) {
  for (size_t i = 0, count = m_routines.size(); i < count; i++) {  // those started meanwhile have had their first step
    RunningRoutine& routine = *m_routines[i];
    if (routine.IsDue(_moment, m_time)) Guard(*routine.Host(), "routine", [&] { routine.Step(); });
  }
}

bool World::FreeRoutines() {
  auto over = std::stable_partition(m_routines.begin(), m_routines.end(), [](const auto& _routine) { return !_routine->IsOver(); });
  std::vector<std::unique_ptr<RunningRoutine>> freed;
  std::move(over, m_routines.end(), std::back_inserter(freed));
  m_routines.erase(over, m_routines.end());  // before the destructors of their variables run, which may start or stop others
  return !freed.empty();
}

void World::FreeDestroyed() {
  do {
    while (FreeRoutines()) {}  // first, since their variables may still use what was destroyed
    std::exchange(m_destroyed, {}).clear();
  } while (!m_destroyed.empty());  // a destructor may destroy further objects
}
