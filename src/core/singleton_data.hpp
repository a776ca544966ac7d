#pragma once
#include "base/errors.hpp"
#include "base/object.hpp"

#include <memory>
#include <vector>

// Managers that only hold data. One comes into being, ready for use, with its first use; a restart releases them, oldest
// first. It may subscribe to events like a component: Add(this, &Self::Handler); the subscription ends with it.
namespace Singleton::Data {
template <class... T>
class SingletonData;

template <>
class SingletonData<> : public Object {
 public:
  virtual bool Initialize() = 0;
  virtual void ReleaseSingleton() = 0;
  static void ReleaseSingletons();
  static size_t Count() { return s_singletons.size(); }

 protected:
  static void PushSingleton(std::unique_ptr<SingletonData<>> _singleton);

 private:
  static inline std::vector<std::unique_ptr<SingletonData<>>> s_singletons;
};

// Kind: what several managers share; it derives from SingletonData<>.
template <class T, class Kind>
class SingletonData<T, Kind> : public Kind {
 public:
  static T& Instance() {
    if (!s_instance) {
      auto instance = std::make_unique<T>();
      s_instance = instance.get();
      SingletonData<>::PushSingleton(std::move(instance));
    }
    return *s_instance;
  }
  static bool Exists() { return s_instance != nullptr; }

  bool IsInitialized() const { return m_initialized; }
  bool Initialize() final { return m_initialized || (m_initialized = InitInstance()); }
  void ReleaseSingleton() final {
    m_initialized = false;
    Guard(*this, "ReleaseInstance", [this] { ReleaseInstance(); });
    s_instance = nullptr;
  }

 protected:
  virtual bool InitInstance() { return true; }
  virtual void ReleaseInstance() {}

 private:
  static inline T* s_instance = nullptr;
  bool m_initialized = false;
};

template <class T>
class SingletonData<T> : public SingletonData<T, SingletonData<>> {};
}

using Singleton::Data::SingletonData;
