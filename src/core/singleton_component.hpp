#pragma once
#include "engine/scene/world.hpp"

// Managers that live in the scene, because they need frames, fixed steps or routines. One comes into being with its first use
// and lives until a restart releases it, newest first. Write a manager so:
//   class TimeManager : public SingletonComponent<TimeManager> {
//     void AwakeInstance() override;     // before the first Instance() returns
//     bool InitInstance() override;      // when somebody calls Initialize()
//     void ReleaseInstance() override;   // must not ask for another one of its kind
//     FIELDS(TimeManager, SingletonComponent<TimeManager>);
//   };
namespace Singleton::Component {
template <class... T>
class SingletonComponent;

template <>
class SingletonComponent<> : public ::Component {
 public:
  virtual void AwakeSingleton() = 0;
  virtual bool Initialize() = 0;
  virtual void ReleaseSingleton() = 0;

  static void PushSingleton(SingletonComponent<>* _singleton);
  static void ReleaseSingletons();
  static void QuitSingletons();  // the program ends: each may tidy up, nothing is destroyed
  static bool IsQuitting() { return s_isReleasing; }
  static size_t Count() { return s_singletons.size(); }

 protected:
  virtual void QuitSingleton() = 0;
  static Node& NewSingletonNode(const std::string& _type);
  [[noreturn]] static void ThrowQuitting(const std::string& _type);

 private:
  static Node& Parent();
  static inline std::vector<Ref<SingletonComponent<>>> s_singletons;
  static inline Ref<Node> s_parent;
  static inline bool s_isReleasing = false;

  FIELDS(SingletonComponent<>, ::Component);
};

template <class T>
class SingletonComponent<T> : public SingletonComponent<> {
 public:
  static T& Instance() {
    if (IsQuitting()) ThrowQuitting(ReadableName(typeid(T)));
    if (!s_instance) {
      const std::vector<Ref<T>> placed = World::Current().Root().GetInChildren<T>();
      if (placed.empty()) NewSingletonNode(ReadableName(typeid(T))).template Add<T>();
      else Register(*placed.front());
    }
    return *s_instance;
  }
  static bool Exists() { return static_cast<bool>(s_instance); }

  bool isInitialized() const { return m_initialized; }
  bool Initialize() final {
    if (std::exchange(m_initialized, true)) return true;
    return InitInstance();
  }
  void AwakeSingleton() final { AwakeInstance(); }
  void ReleaseSingleton() final {
    m_initialized = false;
    if (const Ref<T> instance = std::exchange(s_instance, {})) {
      Guard(*this, "ReleaseInstance", [this] { ReleaseInstance(); });
      instance->Destroy();
    }
  }

 protected:
  virtual void AwakeInstance() {}
  virtual bool InitInstance() { return true; }
  virtual void ReleaseInstance() {}

  void OnCreated() override {
    if (!s_instance) Register(static_cast<T&>(*this));  // a second one of its kind stays idle
  }

 private:
  static void Register(T& _instance) {
    s_instance = &_instance;
    PushSingleton(&_instance);
  }
  void QuitSingleton() final {
    if (m_initialized) Guard(*this, "ReleaseInstance", [this] { ReleaseInstance(); });
    s_instance = {};
  }

  static inline Ref<T> s_instance;
  bool m_initialized = false;

  FIELDS(SingletonComponent<T>, SingletonComponent<>);
};
}

using Singleton::Component::SingletonComponent;
