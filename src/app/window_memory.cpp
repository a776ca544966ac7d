#include "app/window_memory.hpp"

#include "base/json.hpp"
#include "base/paths.hpp"
#include "base/settings.hpp"

namespace {
std::filesystem::path File() { return Paths::Config() / "window.json"; }
}

WindowMemory::WindowMemory(Window& _window) : m_window(_window) {
  Guard(*this, "reading", [this] { m_place = ReadSettings<WindowPlace>(File()); });
  if (m_place.width > 0 && m_place.height > 0) m_window.SetPlace(m_place);
}

WindowMemory::~WindowMemory() {
  Guard(*this, "writing", [this] {
    const WindowPlace now = m_window.GetPlace();
    if (now.state == WindowState::Normal) m_place = now;  // else the size to come back to stays
    m_place.state = now.state;
    if (m_place.width > 0) WriteFile(File(), ToJson(m_place));
  });
}
